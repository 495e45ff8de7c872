import { button, expect, test } from './fixtures';
import { enter } from './people';

test('a client checks off a habit for today, sees how it goes, and takes it back', async ({ page, service }) => {
  const { clock, goals } = service.data;
  const habit = goals.habits.rows.find(({ type }) => type === 'eatProtein');
  if (!habit) throw new Error('No habit');
  const days = goals.daysOf(habit.id);
  const today = days.find(({ date }) => date === clock.day());
  const done = () => days.filter(({ status }) => status === 'tracked').length;

  await enter(page, 'client');
  await button(page, /^Eat protein/).click();
  await button(page, 'COMPLETE').click();
  await expect(page.getByRole('heading', { name: /streak/ })).toBeVisible();
  expect(today?.status).toBe('tracked');
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();

  await button(page, 'Progress').click();
  await expect(page.getByText(`${done()} Days`)).toBeVisible();
  await button(page, 'Close').last().click();

  await button(page, 'More').click();
  await button(page, 'Revert To Scheduled').click();
  await expect(button(page, 'COMPLETE')).toBeVisible();
  expect(today?.status).toBe('scheduled');
});
