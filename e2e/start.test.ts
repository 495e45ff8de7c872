import { expect, test } from './fixtures';

for (const os of ['ios', 'android'])
  test(`the app starts on ${os}`, async ({ page }) => {
    await page.goto(`/?os=${os}`);
    await expect(page).toHaveTitle('Quellorand');
    await expect(page.locator('#root > *')).toBeVisible();
  });
