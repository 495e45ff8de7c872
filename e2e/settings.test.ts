import { expect, test, type Page } from './fixtures';
import { enter } from './people';

const row = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const choice = (page: Page, name: string) => page.getByRole('checkbox', { name, exact: true });
const back = (page: Page) => row(page, 'Back').click();

test('a client changes units and notifications, which are still so after a restart, and writes to the support', async ({
  page,
  service,
}) => {
  await enter(page, 'client');
  await page.getByRole('tab', { name: 'More' }).click();
  await row(page, 'Units').click();
  await choice(page, 'Inches').click();
  await back(page);
  await row(page, 'My Profile').click();
  await expect(page.getByText('5 ft 6 in')).toBeVisible();
  await back(page);

  await row(page, 'Notifications').last().click();
  await row(page, 'New Comments').click();
  await choice(page, 'In-app and email').click();
  await expect(choice(page, 'In-app and email')).toBeChecked();
  service.fail('user/setSettings');
  await choice(page, 'None').click();
  await expect.poll(() => service.requests('user/setSettings').filter(({ status }) => status === 500)).toHaveLength(1);
  await expect(choice(page, 'In-app and email')).toBeChecked();

  await page.reload();
  await page.getByRole('tab', { name: 'More' }).click();
  await row(page, 'Notifications').last().click();
  await row(page, 'New Comments').click();
  await expect(choice(page, 'In-app and email')).toBeChecked();
  await back(page);
  await back(page);

  await row(page, 'Email app support').click();
  await page.getByRole('textbox', { name: 'App Issue Details' }).fill('The timer stands still');
  await row(page, 'Send').click();
  await expect(page.getByRole('tab', { name: 'More' })).toBeVisible();
  expect(service.data.office.tickets.at(-1)).toMatchObject({
    subject: 'Help Quellorand',
    body: expect.stringMatching(/^The timer stands still\n\nDevice Information:\n\nFree memory: .*\n$/s),
  });
});
