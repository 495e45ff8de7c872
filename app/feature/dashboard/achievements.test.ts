import { toAchievement, type Accomplishment } from './achievements';

const tell = (type: string, data?: object) => {
  const accomplishment = { accomplishmentID: 1, itemDate: '2026-03-05', type, data } as Accomplishment;
  const { title, description, total } = toAchievement(accomplishment, { unitWeight: 'lbs' });
  return [title, description, total];
};

test.each<[type: string, data: object | undefined, title: string, description: string, total?: number]>([
  ['firstDailyWorkout', { totalFinished: 1 }, '1st workout ever!', 'You’re off to a great start!', 1],
  ['firstDailyWorkout', { totalFinished: 7 }, '7 workouts complete!', 'Congratulations!', 7],
  ['firstDailyCardio', undefined, '1st cardio session ever!', 'Congratulations!', 0],
  ['habit', { streak: 7, name: 'Veggies' }, 'You are on a winning streak!', 'Did 7 days of Veggies!', 7],
  ['hitTextGoal', { goalText: 'A pull-up' }, 'Hit your goal!', 'Completed A pull-up'],
  [
    'hitWeightGoal',
    { startWeight: 80, currentWeight: 75.456, goalWeight: 75, unit: 'kg' },
    'Hit your goal weight!',
    'You lost 4.54 kg',
  ],
  [
    'hitWeightGoal',
    { startWeight: 80, currentWeight: 82, goalWeight: 82, unit: null },
    'Hit your goal weight!',
    'You gained 2 lbs in mass',
  ],
  ['somethingNew', undefined, '', ''],
])('%s %j', (type, data, ...texts) => {
  expect(tell(type, data)).toEqual([texts[0], texts[1], texts[2]]);
});

const [RUNNING, ROWING, OWN] = [137, 135, 9000];
test.each<[kind: string, exerciseID: number, value: number, unit: string, title: string, description: string]>([
  ['fiveRepMax', OWN, 62.505, 'kg', 'Heaviest 5RM ever!', 'Lifted 62.51 kg for Squat'],
  ['maxTime', OWN, 95, 'sec', 'Longest time ever!', 'Held 1m 35s for Squat'],
  ['minTime', OWN, 60, 'sec', 'Fastest time ever!', 'Did Squat in 1 minute'],
  ['maxSpeed', RUNNING, 10, 'km', 'Fastest run ever!', 'You averaged 6 minutes /km'],
  ['maxSpeed', RUNNING, 6, 'miles', 'Fastest run ever!', 'You averaged 10 minutes /mi'],
  ['maxSpeed', ROWING, 12, 'km', 'Fastest row ever!', 'You averaged 2m 30s /500 m'],
  ['maxSpeed', ROWING, 10, 'miles', 'Fastest row ever!', 'You averaged 1m 51s /500 m'],
  ['maxDistance', RUNNING, 11.5, 'km', 'Longest run ever!', 'You ran for 11.5 km'],
  ['maxDistance', ROWING, 2.5, 'km', 'Longest row ever!', 'You rowed for 2,500 m'],
  ['maxDistance', ROWING, 1, 'miles', 'Longest row ever!', 'You rowed for 1,610 m'],
  ['maxDistance', ROWING, 0, 'km', 'Longest row ever!', 'You rowed for 0 m'],
  ['maxDistance', OWN, 3, 'km', 'Longest ever!', 'You exercised for 3 km'],
])('%s of exercise %i: %d %s', (brokenRecordType, exerciseID, data, unit, title, description) => {
  expect(tell('brokenRecords', { exerciseName: 'Squat', exerciseID, brokenRecordType, data, unit })).toEqual([
    title,
    description,
    undefined,
  ]);
});
