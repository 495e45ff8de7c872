import { button, expect, test } from './fixtures';
import { enter } from './people';

test('a client tracks a workout, whose results outlive a restart, and rates it', async ({ page, service }) => {
  await enter(page, 'client');
  await button(page, 'Add').click();
  await button(page, 'WORKOUT').click();
  await button(page, 'Upper Body Strength').last().click();
  await button(page, 'START NOW').click();
  await page.getByLabel('Reps').first().fill('10');
  await page.getByLabel('Weight').first().fill('50');
  await page.reload();
  await expect(page.getByLabel('Weight').first()).toHaveValue('50');

  service.fail('dailyWorkout/set', { times: 1 });
  await button(page, 'Save').click();
  await button(page, 'DONE').click();
  await expect(page.getByText('Unable to save')).toBeVisible();
  await button(page, 'OK').click();
  await button(page, 'DONE').click();
  await expect(page.getByText('PERSONAL BEST')).toBeVisible();
});
