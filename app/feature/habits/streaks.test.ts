import { getStreakFigures, getStreakMessage } from './streaks';

test.each([
  [0, 0, false, 'Start a new streak by completing this habit.'],
  [1, 1, false, 'You started a new streak!'],
  [3, 5, false, '2 more days to go to break your longest streak!'],
  [4, 5, false, '1 more day to go to break your longest streak!'],
  [5, 5, false, '1 more day to go to break your longest streak!'],
  [1, 1, true, 'You are on your longest streak. Keep going!'],
])('a streak of %i days, the longest %i: broken %s', (currentStreak, longestStreak, streakBroken, text) => {
  expect(getStreakMessage({ currentStreak, longestStreak, streakBroken }).text).toBe(text);
});

test.each([
  [{ currentStreak: 0, longestStreak: 0 }, []],
  [{ currentStreak: 0, longestStreak: 4 }, ['- days', '4 days']],
  [{ currentStreak: 1, longestStreak: 1 }, ['1 day', '1 day']],
  [{ isPast: true, completion: 2 / 3 }, ['66 %', '- days']],
])('the figures of %j', (progress, shown) => {
  expect(getStreakFigures(progress).map(({ value, unit }) => `${value} ${unit}`)).toEqual(shown);
});
