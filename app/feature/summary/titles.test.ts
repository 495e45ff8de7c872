import type { BrokenRecord, Streak, SummaryModel } from './model';
import { buildStreaksTitle, buildWorkoutTitle } from './titles';

const record = (name: string, ...types: string[]): BrokenRecord => ({
  dailyExerciseID: 1,
  exerciseID: 2,
  name,
  recordType: 'general',
  bestStats: {},
  stats: types.map((type) => ({ attribute: type, unit: 'kg', type })),
});

test.each<[Partial<SummaryModel>, string, string]>([
  [{ total: 1, milestone: 1 }, 'your 1st workout!', 'You’re off to a great start!'],
  [{ total: 50, milestone: 50 }, '50 workouts!', 'Take a moment to celebrate'],
  [
    { total: 50, milestone: 50, brokenRecords: [record('Squat', 'maxWeight', 'maxReps')] },
    '50 workouts and set 2 new personal bests!',
    'Awesome job!',
  ],
  [
    { mode: 'cardio', total: 2, milestone: 2, brokenRecords: [record('Running', 'maxSpeed', 'pace')] },
    '2 cardio sessions and set 1 new personal best!',
    'Awesome job!',
  ],
])('a milestone of %j', (parts, title, subtitle) => {
  const texts = buildWorkoutTitle({ summaryType: 'milestone', mode: 'workout', ...parts });
  expect(texts.title).toBe(`Congratulations!\nYou’ve completed ${title}`);
  expect(texts.subtitle).toContain(subtitle);
});

test.each<[SummaryModel['summaryType'], BrokenRecord[], string]>([
  ['longestRun', [record('Running', 'maxDistance')], 'Longest running ever!'],
  ['fastestRun', [record('', 'maxSpeed', 'pace')], '1 new personal best!'],
  ['personalBest', [record('Rowing', 'pace')], '1 new personal best!'],
  ['heaviestWeight', [record('Squat', 'maxWeight'), record('Press', 'oneRepMax')], '2 new personal bests!'],
  [null, [record('Squat', 'maxWeight')], ''],
])('a record of the kind %s', (summaryType, brokenRecords, title) => {
  expect(buildWorkoutTitle({ summaryType, mode: 'workout', brokenRecords }).title).toBe(title);
});

test.each<[SummaryModel['summaryType'], Partial<Streak>, string]>([
  ['completedHabit', { currentStreak: 3 }, '4 days to a new record!'],
  ['completedHabit', { currentStreak: 6 }, '1 day to a new record!'],
  ['milestoneStreak', { milestoneHabit: 15 }, 'You earned a 15 day badge!'],
])('a habit: %s %j', (summaryType, streak, title) => {
  expect(buildStreaksTitle({ summaryType }, { currentStreak: 7, longestStreak: 7, ...streak }).title).toBe(title);
});
