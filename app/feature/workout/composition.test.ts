import type { DailyExercise, DailyWorkout, ExerciseDef } from '@/api/workoutRecord';
import { composeExercises, groupExercises, isSuperSet } from './composition';
import {
  addNewSet,
  addNewSuperSet,
  assignWorkoutStats,
  createRest,
  insertExercises,
  joinResults,
  markAsComplete,
  startTracking,
  substituteExercise,
} from './editing';
import { statShortTextBuilders, statTextBuilders, targetWithDurationText } from './exerciseTexts';
import { computeTotalTime, hasEnteredStats, intervalProgress, superSetTitle } from './groups';

const row = (id: number, def: Partial<ExerciseDef> = {}, stats: DailyExercise['stats'] = []): DailyExercise => ({
  dailyExerciseID: id,
  def: { id: id + 1000, name: `Exercise ${id}`, recordType: 'strength', sets: 3, ...def },
  stats,
});
const workout = (exercises: DailyExercise[], more: Partial<DailyWorkout> = {}): DailyWorkout => ({
  id: 1,
  workoutID: 2,
  userID: 3,
  date: '2026-03-01',
  name: 'Legs',
  type: 'workoutRegular',
  status: 'scheduled',
  exercises,
  ...more,
});
const inGroup = { superSetID: 1, supersetType: 'superset', sets: 2 } as const;
const [reps8, reps6] = [
  { id: 1, setID: 1, reps: 8 },
  { id: 2, setID: 2, reps: 6 },
];

test('a superset is tracked set by set, and each member finds its results again', () => {
  const plan = workout([row(1, inGroup, [reps8, reps6]), row(2, inGroup, [reps8]), row(3)]);
  const tracked = composeExercises(plan);
  expect(tracked.map(({ dailyExerciseID, round, stats }) => [dailyExerciseID, round, stats])).toEqual([
    [1, 1, [reps8]],
    [2, 1, [reps8]],
    [1, 2, [reps6]],
    [2, 2, []],
    [3, undefined, []],
  ]);
  expect(tracked[0]).toMatchObject({ superSetTitle: 'Superset of 2 sets', roundTitle: 'Set 1' });
  expect(tracked[3]?.addNewSupersetTitle).toBe('+ ADD NEW SET');
  const back = assignWorkoutStats(plan.type, plan.exercises, tracked);
  expect(back.map(({ stats }) => stats?.map(({ reps }) => reps))).toEqual([[8, 6], [8, undefined], []]);
});

test('a circuit workout is one group, whatever its rows say; an interval has neither rests nor sets', () => {
  const circuit = workout([row(1, { sets: 2 }), row(2, { sets: 2 })], { type: 'workoutCircuit', rounds: 1 });
  const rounds = composeExercises(circuit);
  expect(rounds.map(({ dailyExerciseID }) => dailyExerciseID)).toEqual([1, 2, 1, 2]);
  expect(rounds[0]?.superSetTitle).toBe('Perform as a circuit workout of 1 round');
  expect(groupExercises(circuit)).toMatchObject([{ sets: 1, exercises: [{}, {}] }]);
  const interval = workout([row(1, { restTime: 30 }), { def: createRest(20) }], { type: 'workoutInterval' });
  expect(composeExercises(interval)).toMatchObject([
    { def: { sets: 1, restTime: 0 }, restIsNext: true },
    { restIsNext: false },
  ]);
});

test('a preview shows a group where its first member stands', () => {
  const entries = groupExercises(workout([row(1, inGroup), row(2), row(3, inGroup)]));
  expect(entries.map((entry) => (isSuperSet(entry) ? entry.exercises.length : 'row'))).toEqual([2, 'row']);
});

test('an inserted exercise takes the rounds of a circuit, but cardio is done once', () => {
  const circuit = workout([row(1)], { type: 'workoutCircuit', rounds: 4 });
  const { exercises } = insertExercises(circuit, [
    { id: 7, name: 'Squat', recordType: 'strength' },
    { id: 8, name: 'Run', recordType: 'cardio' },
  ]);
  expect(exercises.slice(1).map(({ def }) => def.sets)).toEqual([4, 1]);
  expect(new Set(exercises.slice(1).map(({ def }) => def.listTrackingId)).size).toBe(2);
});

test('another exercise takes a place and leaves the results; it is found again by its own mark', () => {
  const plan = workout([row(1, {}, [reps8]), row(2)]);
  const changed = substituteExercise(plan, row(1), { id: 9, name: 'Lunge', recordType: 'endurance' });
  expect(changed.exercises[0]).toMatchObject({ dailyExerciseID: 0, def: { name: 'Lunge', sets: 3 }, stats: [reps8] });
  expect(addNewSet(changed, changed.exercises[0]!, 5).exercises.map(({ def }) => def.sets)).toEqual([5, 3]);
  expect(plan.exercises[0]?.def.name).toBe('Exercise 1');
  expect(addNewSet(plan, row(99), 5)).toBe(plan);
});

test('a workout that was begun here and done on another device has the sets of both, each in its place', () => {
  const here = workout([row(1, {}, [{ id: 0, setID: 1 }, reps6]), row(2)]);
  const skipped = { id: 1, setID: 1 };
  const there = workout([row(1, {}, [reps8, { id: 2, setID: 2, reps: 5 }]), row(2, { sets: 4 }, [skipped, reps6])]);
  const { exercises } = joinResults(here, undefined, there);
  expect(exercises.map(({ stats, def }) => [def.sets, stats])).toEqual([
    [3, [reps8, reps6]],
    [4, [skipped, reps6]],
  ]);
});

test('an exercise that was replaced while the workout was done does not come back with who completes it later', () => {
  const { original, ...here } = startTracking(workout([row(1), row(2), row(3)]));
  const done = [row(1), row(4, {}, [reps8]), row(3)];
  expect(joinResults(here, original, workout(done)).exercises).toEqual(done);
});

test.each([
  ['has results of one that was replaced there', [row(1, {}, [reps8]), row(2), row(3)], [4, 2, 3, 5], [4, 1, 2, 3, 5]],
  ['has left one out', [row(2), row(3)], [1, 2, 5, 3], [2, 5, 3]],
  ['has replaced the one before it', [row(1), row(9), row(3)], [1, 2, 5, 3], [1, 9, 5, 3]],
])('what was put in elsewhere stands between the same exercises for who %s', (_name, exercises, there, joined) => {
  const { original, ...here } = startTracking(workout([row(1), row(2), row(3)]));
  const done = workout(there.map((id) => row(id)));
  const ids = joinResults({ ...here, exercises }, original, done).exercises.map((item) => item.dailyExerciseID);
  expect(ids).toEqual(joined);
});

test('a set stays in which one has entered something and which the other one has taken out, in a group for all', () => {
  const { original, ...begun } = startTracking(workout([row(1), row(2, inGroup), row(3, inGroup)]));
  const last = { id: 3, setID: 3, reps: 4 };
  const here = { ...begun, exercises: [row(1, {}, [reps8, reps6, last]), ...begun.exercises.slice(1)] };
  const fewer = { ...inGroup, sets: 1 };
  const there = workout([row(1, { sets: 2 }, [reps8]), row(2, fewer, [reps8, reps6]), row(3, fewer, [reps8])]);
  const { exercises } = joinResults(here, original, there);
  expect(exercises.map(({ def }) => def.sets)).toEqual([3, 2, 2]);
});

test('results that two people correct at once have the changes of both', () => {
  const replaced = row(4, {}, [reps8]);
  const begun = workout([row(1, { sets: 2 }, [reps8, reps6]), row(2), row(3, {}, [reps8, reps6]), replaced]);
  const here = workout([
    row(1, { sets: 2 }, [{ ...reps8, reps: '9' }, reps6]),
    row(2, {}, [{ id: 0, setID: 1 }, reps6]),
    row(3, { sets: 1 }, [reps8]),
    replaced,
  ]);
  const added = { id: 3, setID: 3, reps: 4 };
  const there = workout([
    row(1, { sets: 3 }, [reps8, reps6, added]),
    row(2, {}, [reps8]),
    row(3, {}, [reps8, reps6]),
    row(5),
  ]);
  const { exercises } = joinResults(here, begun, there);
  expect(exercises.map(({ stats, def }) => [def.sets, stats])).toEqual([
    [3, [{ ...reps8, reps: '9' }, reps6, added]],
    [3, [reps8, reps6]],
    [1, [reps8]],
    [3, []],
  ]);
});

test.each(['tracked', 'scheduled'] as const)(
  'results stay on the day to which somebody else has moved them since the workout was opened as %s',
  (status) => {
    const { original, ...here } = startTracking(workout([row(1, {}, [reps8])], { status }));
    const results = workout([row(1, {}, [reps8])], { status: 'tracked', date: '2026-02-28' });
    expect(joinResults(here, original, results).date).toBe('2026-02-28');
  },
);

test('more sets for a group, more rounds for a circuit', () => {
  const grouped = workout([row(1, inGroup), row(2)]);
  expect(addNewSuperSet(grouped, 1, 5)).toMatchObject({ exercises: [{ def: { sets: 5 } }, { def: { sets: 3 } }] });
  const circuit = addNewSuperSet({ ...grouped, type: 'workoutCircuit' }, 1, 5);
  expect([circuit.rounds, circuit.exercises[1]?.def.sets]).toEqual([5, 5]);
});

test('the time of an interval workout, and how much of it is done', () => {
  const rows = [row(1, { intervalTime: 30, sets: 2, superSetID: 1 }), row(2, { intervalTime: 30 })];
  expect(computeTotalTime(rows)).toBe(90);
  expect([intervalProgress(45, 60), intervalProgress(0, 60), intervalProgress(90, 60)]).toEqual([75, 0, 150]);
  const done = markAsComplete(workout(rows, { type: 'workoutInterval' }), 90);
  expect(done).toMatchObject({ markAsComplete: true, intervalProgress: 90 });
  expect(markAsComplete(workout(rows))).not.toHaveProperty('intervalProgress');
});

test('an entered zero is a result, an empty field is none', () => {
  const withStat = (stat: object) => workout([row(1, {}, [{ id: 1, setID: 1, ...stat }])]);
  expect([{ reps: 0 }, { reps: null, weight: '' }, {}].map((stat) => hasEnteredStats(withStat(stat)))).toEqual([
    true,
    false,
    false,
  ]);
});

const strength = row(1).def;
test.each([
  ['3 sets x 12', { target: '12' }, false],
  ['12', { target: '12' }, true],
  ['1 set', { sets: 1 }, false],
  ['', { recordType: 'cardio', sets: 1 }, false],
  [
    '5 km / Zone 1 (50-60 max HR)',
    { recordType: 'cardio', sets: 1, targetDetail: { type: 20, distance: 5, distanceUnit: 'km', zone: 1 } },
    false,
  ],
  ['', { recordType: 'rest' }, false],
] as const)('reads "%s" for %j', (text, def, isInGroup) => {
  expect(targetWithDurationText('workoutRegular', { ...strength, ...def }, isInGroup)).toBe(text);
});

test('one line for each set that has results', () => {
  const kg = { unitWeight: 'kg' };
  expect(statTextBuilders.strength({ reps: 10, weight: '-' }, kg)).toBe('10 x - kg');
  expect(statTextBuilders.strength({ reps: '-', weight: '0' }, kg)).toBe('');
  expect(statTextBuilders.endurance({ reps: 1 }, kg)).toBe('1 rep ');
  expect(statTextBuilders.timedFasterBetter({ time: 120 }, kg)).toBe('2 minutes');
  expect(statShortTextBuilders.timedStrength({ time: 3785, weight: 20 }, kg)).toBe('1h 3m 5s x 20 kg');
});

test.each([
  ['workoutCircuit', {}, 5, 'Perform as a circuit workout of 5 rounds'],
  ['workoutRegular', { supersetType: 'circuit', sets: 1 }, null, 'Circuit of 1 round'],
  ['workoutRegular', { sets: 3 }, null, 'Superset of 3 sets'],
] as const)('a group of %s %j is titled', (type, def, rounds, title) => {
  expect(superSetTitle(type, { ...strength, ...def }, rounds)).toBe(title);
});
