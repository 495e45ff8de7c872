import { expect, test } from './fixtures';
import { signIn } from './people';

test('a business’s look comes with its users, and its pictures only when they are new', async ({ page, service }) => {
  const count = (operation: string) => service.requests(operation).length;
  const logo = page.getByRole('img', { name: 'Northpeak Performance' });

  await signIn(page, 'branded');
  await expect(page.getByRole('button', { name: 'CONTINUE' })).toBeVisible();
  await expect.poll(() => count('file/GetFileUrl')).toBe(2);

  const settingsBefore = count('group/getSettings');
  await page.reload();
  await expect(logo).toBeVisible();
  await expect.poll(() => count('group/getSettings')).toBe(settingsBefore + 1);
  expect(count('file/GetFileUrl')).toBe(2);

  const business = service.data.businesses.find(({ name }) => name === 'Northpeak Performance');
  Object.assign(business?.settings.addons.whiteLabel.assets ?? {}, { assetsVersion: 4 });
  await page.reload();
  await expect.poll(() => count('file/GetFileUrl')).toBe(4);
});
