import { drag } from './drag';
import { button, expect, test } from './fixtures';
import { enter } from './people';

test('a client moves a workout to tomorrow, adds a run to it, and deletes the workout', async ({ page, service }) => {
  const { clock, training, cardio } = service.data;
  // One workout alone, so that it is found by its name.
  const [workout] = training.dailyWorkouts.rows.filter((row) => row.userID === 201 && row.date === clock.day());
  if (!workout) throw new Error('Nothing to do today');
  workout.name = 'Long Day';
  await enter(page, 'client');
  await page.getByRole('tab', { name: 'Calendar' }).click();

  const heightOf = async (name: RegExp) => (await button(page, name).boundingBox())?.y ?? 0;
  // What was stored gives way to what the service has.
  await button(page, /^Long Day/).waitFor();
  const way = (await heightOf(/^Tomorrow/)) - (await heightOf(/^Long Day/));
  await drag(page, /^Long Day/, 0, way + 30, { hold: true });
  await expect.poll(() => workout.date).toBe(clock.day(1));
  await expect.poll(async () => (await heightOf(/^Long Day/)) - (await heightOf(/^Tomorrow/))).toBeGreaterThan(0);

  await button(page, /^Tomorrow/).click();
  await expect(button(page, 'Add to Tomorrow')).toBeVisible();
  await button(page, 'ACTIVITY').click();
  await button(page, 'Walk').click();
  await expect(button(page, /^Walking/)).toBeVisible();
  expect(cardio.rows.at(-1)?.date).toBe(clock.day(1));

  await page.reload();
  await page.getByRole('tab', { name: 'Calendar' }).click();
  await drag(page, /^Long Day/, -200, 0);
  await button(page, 'Delete').click();
  await expect.poll(() => training.dailyWorkouts.find(workout.id)).toBeUndefined();
  await expect(button(page, /^Long Day/)).toHaveCount(0);
});
