import { now } from './clock';
import { button, expect, test } from './fixtures';
import { addFromList, enter } from './people';

test('a client tracks a workout, whose results outlive a restart, and rates it', async ({ page, service }) => {
  await enter(page, 'client');
  const start = button(page, 'START NOW');
  await addFromList(page, 'WORKOUT', 'Upper Body Strength', start);
  // The second touch must not reach a button of the tracker, such as the one that adds a set.
  await start.dblclick();
  await expect(page.getByText('5 sets x 5 reps')).toBeVisible();
  await page.getByLabel('Reps').first().fill('10');
  // Quick fingers type the first digit in the moment in which they reach the field.
  await page
    .getByLabel('Weight')
    .first()
    .evaluate((field: HTMLElement) => {
      field.focus();
      document.execCommand('insertText', false, '5');
    });
  await page.keyboard.type('0');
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

test('an interval workout runs by itself and by its buttons, and what was done of it can be resumed', async ({
  page,
}) => {
  await page.clock.install({ time: now() });
  await enter(page, 'client');
  const start = button(page, 'START NOW');
  await addFromList(page, 'WORKOUT', 'Twenty Minute Intervals', start);
  await start.click();
  const jumpRope = page.getByRole('heading', { name: 'Jump Rope' });
  await expect(async () => {
    await page.clock.fastForward(1000);
    await expect(jumpRope).toBeInViewport({ timeout: 1 });
  }).toPass({ intervals: [50] });
  await page.clock.fastForward(40_000);
  await expect(page.getByRole('heading', { name: 'Rest' }).first()).toBeInViewport();
  await button(page, 'Next').click();
  await expect(page.getByRole('heading', { name: 'Push-Up' })).toBeInViewport();
  await page.reload();
  await expect(page.getByRole('heading', { name: 'Push-Up' })).toBeInViewport();
  await button(page, 'Play video').click();
  await button(page, 'Video controls').click();
  await button(page, 'Pause').click();
  await expect(button(page, 'Play')).toBeVisible();
  await button(page, 'Stop').click();
  await button(page, 'End workout').click();
  await button(page, 'Save').click();
  await button(page, 'DONE').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
  await expect(page.getByText(/^(29|30)%$/)).toBeVisible();
  await expect(button(page, 'RESUME')).toBeVisible();
});
