import { getHabitSummaryType, getSummaryType, showSummary } from './kinds';
import type { BrokenRecord } from './model';

const record = (...types: string[]) =>
  ({ stats: types.map((type) => ({ attribute: '', unit: '', type })) }) as unknown as BrokenRecord;

test.each([
  ['nothing', [], null, 1],
  ['milestone', [record('maxWeight')], 10, 10],
  ['completedWorkout', [], 3, null],
  ['heaviestWeight', [record('oneRepMax'), record('maxWeight', 'pace')], 3, null],
  ['personalBest', [record('maxWeight', 'maxReps')], 3, null],
  ['personalBest', [record('pace')], 3, null],
  ['longestRun', [record('maxDistance')], 3, 0],
])('%s', (kind, records, total, milestone) => {
  expect(getSummaryType(records, total, milestone) ?? 'nothing').toBe(kind);
});

test.each([
  ['nothing', 0, 4, {}],
  ['startStreak', 1, 4, {}],
  ['milestoneStreak', 7, 7, { milestoneHabit: 7, streakBroken: true }],
  ['winningStreak', 6, 9, { streakBroken: true }],
  ['oneMoreDayToRecord', 5, 5, {}],
  ['winningStreak', 6, 5, {}],
  ['completedHabit', 3, 7, {}],
])('%s after %d days, with a record of %d', (kind, currentStreak, longestStreak, more) => {
  expect(getHabitSummaryType({ currentStreak, longestStreak, ...more }) ?? 'nothing').toBe(kind);
});

test('a first completion is celebrated, a later one only with a new best', () => {
  expect(showSummary('scheduled', 'tracked')).toBe(true);
  expect([showSummary('tracked', 'tracked', []), showSummary('tracked', 'tracked', [{}])]).toEqual([false, true]);
  expect(showSummary('tracked', 'scheduled')).toBe(false);
});
