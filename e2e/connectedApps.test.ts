import { button, expect, test } from './fixtures';
import { enter } from './people';

test('a client links a tracker in the browser and scales in the app, and chooses whose meals count', async ({
  page,
  context,
  service,
}) => {
  const { settings } = service.data.account(201)!;
  Object.assign(settings, { fitbitConnected: false, withingsConnected: false, nutritionTrackingPerference: '' });
  await enter(page, 'client');
  await page.getByRole('tab', { name: 'More' }).click();
  await button(page, 'Fitbit').click();
  const opened = context.waitForEvent('page');
  await button(page, 'Connect').click();
  const browser = await opened;
  await browser.getByText('Allow').click();
  await expect(browser.getByText('Done')).toBeVisible();
  await button(page, 'Back').click();
  await button(page, 'Fitbit').click();
  await expect(page.getByText(/^Sync(ing in background\.\.\.| Now)$/)).toBeVisible();
  await button(page, 'Back').click();

  await button(page, 'Withings').click();
  await button(page, 'Connect').click();
  // What slides in takes no touch yet, which nobody notices inside the frame.
  await page.locator('iframe').click({ trial: true });
  await page.frameLocator('iframe').getByText('Allow').click();
  await expect(page.getByText('Your Withings account is now connected', { exact: false })).toBeVisible();
  // The page with the permission slides away.
  await expect(button(page, 'Back')).toHaveCount(1);
  await button(page, 'Back').click();

  await button(page, 'Preferred Data Source').click();
  await page.getByRole('checkbox', { name: 'Fitbit' }).click();
  await button(page, 'Back').click();
  await expect(button(page, 'Withings')).toBeVisible();
  expect(settings.nutritionTrackingPerference).toBe('trackWithFitbit');
});
