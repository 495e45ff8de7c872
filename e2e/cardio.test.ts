import { button, expect, test } from './fixtures';
import { addFromList, enter } from './people';

test('a client adds a run, whose results are kept when the service refuses them, and sees a new best', async ({
  page,
  service,
}) => {
  await enter(page, 'client');
  const complete = button(page, 'Mark as Complete');
  await addFromList(page, 'ACTIVITY', 'Run', complete);
  await complete.click();
  await page.getByLabel('Distance').fill('13');
  await page.getByLabel('Minutes').fill('65');

  service.fail('dailyCardio/set', { times: 1 });
  await button(page, 'Save').click();
  await expect(page.getByText('Unable to save Cardio')).toBeVisible();
  await button(page, 'OK').click();
  await expect(page.getByLabel('Distance')).toHaveValue('13');

  await button(page, 'Save').click();
  await expect(page.getByText('PERSONAL BEST')).toBeVisible();
});
