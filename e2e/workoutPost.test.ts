import { button, expect, test } from './fixtures';
import { enter } from './people';

test('a client can start the workout of the day from the group, and reacts to its post', async ({ page }) => {
  await enter(page, 'client');
  await button(page, 'Harbour Runners').click();
  await expect(page.getByText('WORKOUT OF THE DAY', { exact: true })).toBeVisible();
  await expect(button(page, 'START')).toBeVisible();

  // There are two kinds of reactions: with a third one they share a pill.
  await button(page, 'Add a reaction').last().click();
  await page.getByRole('menuitem', { name: 'Confetti' }).click();
  const own = page.getByRole('checkbox', { name: 'Confetti 1' });
  await own.click();
  await expect(own).toBeHidden();
  await expect(page.getByRole('checkbox', { name: 'Thumbs up 2' })).toBeVisible();
});

test('a workout of the day that is put off to another day stays there when its page closes', async ({
  page,
  service,
}) => {
  const { clock, training, workoutStatus } = service.data;
  const [workout] = training.dailyWorkouts.rows.filter((row) => row.userID === 201 && row.date === clock.day());
  const messageID = workoutStatus[0]?.messageID;
  if (!workout || !messageID) throw new Error('Nothing was posted');
  Object.assign(workout, { messageID, status: 'tracked' });
  workoutStatus.push({ messageID, userID: 201, status: 'finished', dailyWorkoutID: workout.id });
  await enter(page, 'client');
  await button(page, 'Harbour Runners').click();
  await button(page, 'VIEW').click();
  await expect(page.getByRole('heading', { name: workout.name })).toBeVisible();
  await button(page, 'More').last().click();
  await button(page, 'Revert To Scheduled').click();
  await expect(button(page, 'START NOW')).toBeVisible();
  await button(page, 'More').last().click();
  await button(page, 'Move To Another Day').click();
  await page.getByRole('checkbox', { name: clock.now().add(3, 'day').format('dddd, D MMMM YYYY') }).click();
  await button(page, 'Move').click();
  await expect.poll(() => workout.date).toBe(clock.day(3));
  await button(page, 'Close').last().click();
  await expect(page.getByText('WORKOUT OF THE DAY', { exact: true })).toBeVisible();
  expect(service.requests('dailyWorkout/delete')).toEqual([]);
});
