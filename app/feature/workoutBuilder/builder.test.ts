import { of, throwError, type Observable } from 'rxjs';
import type { DailyExercise, DailyWorkout, LibraryExercise, WorkoutDefinition } from '@/api/workoutRecord';
import { saveProgress } from '@/base/saving/actions';
import { updateExercise } from '@/feature/exercises/searchActions';
import { getDailyWorkout } from '@/feature/workout/actions';
import { navigateBack, navigateTo } from '@/navigation/actions';
import { runEpics } from '@/testing/epics';
import { refusal } from '@/testing/refusal';
import { clientAccount } from '@/testing/state';
import * as actions from './actions';
import { workoutBuilderEpics } from './epics';
import { applyDailyWorkoutToPlan } from '@/feature/workoutDef/actions';
import { workoutDefEpics } from '@/feature/workoutDef/epics';
import { buildExercises, convertExercisesToData, isSet } from './model';
import type { BuiltWorkout, OpenedWorkout, SavingMode } from './reducer';
import { toListRows } from './rows';
import { getWorkoutDef } from '@/feature/workoutDef/actions';

const exercise = (id: number, recordType: LibraryExercise['recordType'] = 'strength'): LibraryExercise => ({
  id,
  name: String(id),
  recordType,
});
const stored = (id: number, superSetID = 0): DailyExercise => ({
  dailyExerciseID: id * 10,
  def: {
    ...exercise(id),
    sets: 4,
    restTime: 60,
    superSetID,
    supersetType: superSetID ? 'superset' : 'none',
  },
});

type Services = NonNullable<NonNullable<Parameters<typeof runEpics>[1]>['services']>;

function build(workout: Partial<BuiltWorkout>, services: Services = {}) {
  const run = runEpics([workoutBuilderEpics, workoutDefEpics], { state: { user: clientAccount }, services });
  run.dispatch(actions.workoutBuilderData({ workout }));
  const current = () => run.getState().workoutBuilder.workout;
  return {
    ...run,
    current,
    /** "1 (2 3)": groups stand in brackets. */
    order: () =>
      current()
        .data.map((item) =>
          isSet(item) ? `(${item.exercises.map((row) => row.exercise.id).join(' ')})` : item.exercise.id,
        )
        .join(' '),
    select: (...places: number[]) => {
      for (const place of places)
        run.dispatch(actions.selectBuilderExercise(current().data[place]?.listTrackingId ?? ''));
    },
  };
}
const sixRows = () => ({
  type: 'workoutRegular' as const,
  data: convertExercisesToData([1, 2, 3, 4, 5, 6].map((id) => stored(id))),
});

test('members of a group are found apart, and groups are numbered anew', () => {
  const rows = convertExercisesToData([stored(1, 7), stored(2), stored(3, 7), stored(4, 2)]);
  expect(rows.map((row) => (isSet(row) ? row.exercises.length : 0))).toEqual([2, 0, 1]);
  expect(
    buildExercises(rows).map(({ dailyExerciseID, def }) => [dailyExerciseID, def.superSetID, def.supersetType]),
  ).toEqual([
    [10, 1, 'superset'],
    [30, 1, 'superset'],
    [20, 0, 'none'],
    [40, 2, 'superset'],
  ]);
  expect(JSON.stringify(buildExercises(rows))).not.toContain('listTrackingId');
});

test('rows are grouped, merged, moved and deleted in their order', () => {
  const { dispatch, order, select, current } = build(sixRows());
  select(4, 1);
  dispatch(actions.groupSelectedExercises('superset'));
  expect(order()).toBe('1 (2 5) 3 4 6');
  const [, group] = current().data;
  expect(group && isSet(group) && group.exercises.map((row) => row.exercise.restTime)).toEqual([0, 60]);
  select(0, 1, 3);
  dispatch(actions.groupSelectedExercises('circuit'));
  expect(order()).toBe('(1 2 5 4) 3 6');
  const [merged] = current().data;
  expect(merged).toMatchObject({ supersetType: 'superset', listTrackingId: group?.listTrackingId });
  expect(merged && isSet(merged) && merged.exercises.map((row) => row.exercise.sets)).toEqual([3, 3, 3, 3]);
  dispatch(actions.moveBuilderExercise(0, 2));
  expect(order()).toBe('3 6 (1 2 5 4)');
  select(0);
  dispatch(actions.deleteSelectedExercises());
  dispatch(actions.ungroupSuperset(group?.listTrackingId ?? ''));
  expect(order()).toBe('6 1 2 5 4');
  expect(current().selected).toEqual([]);
});

test.each(['sets', 'rounds', 'group'] as const)('a set that is taken out takes its results along: %s', (by) => {
  const stats = [8, 6, 4, 2].map((reps, i) => ({ id: i, setID: i + 1, reps }));
  const { current, dispatch, select } = build({
    type: by === 'rounds' ? 'workoutCircuit' : 'workoutRegular',
    data: convertExercisesToData([{ ...stored(1), stats }, stored(2)]),
  });
  const [item] = current().data;
  select(0, 1);
  if (by === 'group') dispatch(actions.groupSelectedExercises('superset'));
  else if (by === 'rounds') dispatch(actions.workoutBuilderCircuitRounds(3));
  else if (item) dispatch(actions.workoutBuilderUpdateItem({ sets: 3 }, item));
  expect(buildExercises(current().data)[0]).toMatchObject({ def: { sets: 3 }, stats: stats.slice(0, 3) });
  // Not before the builder is left: a new group has 3 sets until it is given more.
  const [changed] = current().data;
  if (by === 'rounds') dispatch(actions.workoutBuilderCircuitRounds(4));
  else if (changed) dispatch(actions.workoutBuilderUpdateItem({ sets: 4 }, changed));
  expect(buildExercises(current().data)[0]).toMatchObject({ def: { sets: 4 }, stats });
});

test('an exercise that is renamed while it stands in the workout is saved under its new name', () => {
  const { current, dispatch } = build({ data: convertExercisesToData([stored(1, 1), stored(2, 1), stored(1)]) });
  dispatch(updateExercise(1, { name: 'Sled Pull' }));
  expect(buildExercises(current().data).map(({ def }) => def.name)).toEqual(['Sled Pull', '2', 'Sled Pull']);
});

test('the next exercise and the next rest begin with the times that were chosen last', () => {
  const { dispatch, current } = build(sixRows());
  const change = (place: number, values: Parameters<typeof actions.workoutBuilderUpdateItem>[0]) => {
    const item = current().data[place];
    if (item) dispatch(actions.workoutBuilderUpdateItem(values, item));
  };
  change(0, { restTime: 45 });
  dispatch(actions.addRest(current().restRowTime));
  change(6, { intervalTime: 120 });
  dispatch(
    actions.workoutBuilderData({
      search: { selected: [8, 7] },
      exerciseCache: { 7: exercise(7), 8: exercise(8, 'general') },
    }),
  );
  dispatch(actions.insertSearchData());
  expect(current().restRowTime).toBe(120);
  expect(current().data.slice(6)).toMatchObject([
    { type: 'rest', exercise: { intervalTime: 120 } },
    { exercise: { id: 8, sets: 1, restTime: 0 } },
    { exercise: { id: 7, sets: 3, restTime: 45 } },
  ]);
});

test.each([
  ['workoutRegular', '4 sets, Set Target, 60s'],
  ['workoutCircuit', 'Set Target'],
  ['workoutInterval', 'None, Set Target'],
] as const)('a row of a %s shows %s', (type, shown) => {
  const [row] = toListRows(convertExercisesToData([stored(1)]), [], type);
  const slots = row && 'rest' in row ? [row.duration, row.target, row.rest] : [];
  expect(slots.flatMap(({ hidden, text }) => (hidden ? [] : text)).join(', ')).toBe(shown);
});

const legs = { id: 5, workoutID: 3, name: 'Legs', type: 'workoutRegular', instructions: 'Slowly' };
const day = { ...legs, exercises: [] as DailyExercise[] } as DailyWorkout;
const answer = (data: object) => of({ data }) as unknown as Observable<never>;
const ok = jest.fn((_sent: object) => answer({ dailyWorkoutIDs: [5] }));
const services: Services = {
  trainingPlanService: { addWorkout$: ok },
  dailyWorkoutService: { get$: () => answer({ dailyWorkouts: [day] }), set$: ok },
  workoutDefService: { set$: ok },
};
const all = { exercises: [1, 2, 3, 4, 5, 6].map((id) => ({ def: { id } })) };

test.each<[SavingMode, OpenedWorkout, object[]]>([
  [
    'newWorkoutDef',
    { mode: 'newWorkoutDef', name: 'Legs', trainingPlanID: 9 },
    [{ trainingPlanID: 9, workoutDef: { id: 0, userID: 21, name: 'Legs', rounds: 3, ...all } }],
  ],
  [
    'newFreestyle',
    { mode: 'newFreestyle', name: '2 days', dates: ['2026-01-01', '2026-01-02'], style: 'freeStyle' },
    [{ dailyWorkouts: ['2026-01-01', '2026-01-02'].map((date) => ({ date, name: 'Freestyle workout', ...all })) }],
  ],
  [
    'saveWorkoutDef',
    {
      mode: 'saveWorkoutDef',
      instructions: 'Fast',
      trainingPlanID: 9,
      originalData: { id: 3, name: 'Legs' } as WorkoutDefinition,
    },
    [{ id: 3, name: 'Legs', instructions: 'Fast', ...all }],
  ],
  [
    'saveDailyWorkout',
    { mode: 'saveDailyWorkout', instructions: 'Slowly', originalData: day, trainingPlanID: 3 },
    [{ dailyWorkouts: [{ id: 5, hasOverride: false, ...all }] }],
  ],
  [
    'saveDailyAndDef',
    { mode: 'saveDailyAndDef', originalData: day, trainingPlanID: 3 },
    [{ id: 3, instructions: 'Slowly', ...all }, { dailyWorkouts: [{ id: 5, instructions: 'Slowly', ...all }] }],
  ],
  ['localStateWorkout', { mode: 'localStateWorkout', instructions: 'Slowly' }, []],
])('in the mode %s a workout is sent as it was built', async (mode, workout, sent) => {
  ok.mockClear();
  const { dispatch, types } = build({ ...sixRows(), ...workout }, services);
  dispatch(actions.workoutBuilderSave());
  await new Promise(setImmediate);
  expect(ok.mock.calls.map(([body]) => body)).toMatchObject(sent);
  expect(types().filter((type) => type === getDailyWorkout.type || type === getWorkoutDef.type)).toHaveLength(
    { saveWorkoutDef: 1, saveDailyWorkout: 1, saveDailyAndDef: 2 }[mode as string] ?? 0,
  );
});

test('what was built for a workout that was deleted meanwhile becomes a new one, which its page then shows', async () => {
  const set$ = jest.fn(() => throwError(() => refusal({ code: 404 })));
  const addWorkout$ = jest.fn(() => answer({ id: 8 }));
  const { dispatch, getState } = build(
    { ...sixRows(), mode: 'saveWorkoutDef', trainingPlanID: 9, originalData: { id: 3, name: 'Legs' } as never },
    { workoutDefService: { set$, get: async () => ({ workoutDef: [] }) }, trainingPlanService: { addWorkout$ } },
  );
  dispatch(navigateTo('WorkoutDef', { workoutId: 3, planId: 9 }));
  dispatch(actions.workoutBuilderSave());
  await new Promise(setImmediate);
  expect(addWorkout$).toHaveBeenCalledWith({
    trainingPlanID: 9,
    workoutDef: expect.objectContaining({ id: 0, name: 'Legs', exercises: expect.any(Array) as unknown }) as unknown,
  });
  expect(getState().nav.routes.at(-1)?.params?.workoutId).toBe(8);
});

test('a failed save keeps all that was built, and is told to the builder', async () => {
  const addWorkout$ = () => throwError(() => new Error('offline'));
  const { dispatch, current, types } = build(
    { ...sixRows(), mode: 'newWorkoutDef' },
    { trainingPlanService: { addWorkout$ } },
  );
  dispatch({ ...actions.workoutBuilderSave(), meta: { form: 'builder' } });
  await new Promise(setImmediate);
  expect(current().data).toHaveLength(6);
  expect(types().slice(-3)).toEqual([saveProgress.type, saveProgress.type, 'SHOW_INFO']);
});

test('a new workout holds nothing that was left in the builder, and a taken name opens none', () => {
  const isExist$ = jest.fn(() => answer({ isExist: true }));
  const { dispatch, current, types } = build(sixRows(), { workoutDefService: { isExist$ } });
  dispatch(actions.workoutBuilderAddWorkoutDef({ type: 'workoutRegular', name: 'Legs', trainingPlanID: 9 }));
  expect(types().at(-1)).toBe('SHOW_INFO');
  dispatch(actions.workoutBuilderAddWOD('workoutCircuit', ['2026-01-01', '2026-01-02']));
  expect(current()).toMatchObject({ data: [], name: '', mode: 'newFreestyle' });
});

test('the plan takes over the exercises of a tracked workout without their results', () => {
  const set$ = jest.fn(() => throwError(() => new Error('offline')));
  const get$ = jest.fn(() => answer({ workoutDef: [{ id: 3, name: 'Legs', rounds: 2 }] }));
  const { dispatch } = build({}, { workoutDefService: { get$, set$ } });
  // A trainer may have opened it without entering the client's account.
  dispatch(applyDailyWorkoutToPlan(3, [{ ...day, userID: 23, exercises: [stored(1)] }]));
  expect(get$.mock.calls).toEqual([[23, [3]]]);
  expect(set$.mock.calls).toEqual([[{ id: 3, name: 'Legs', rounds: 2, exercises: [{ def: stored(1).def }] }]]);
});

test('what the client has done while the builder stood open stays with the day, and is not in the plan', async () => {
  ok.mockClear();
  const stats = [{ id: 1, setID: 1, reps: 8 }];
  const done = [stored(1), stored(2), stored(7)].map((row) => ({ ...row, stats }));
  const get$ = () => answer({ dailyWorkouts: [{ ...day, status: 'tracked', exercises: done }] });
  const original = { ...day, status: 'scheduled' as const, exercises: [stored(1), stored(2)] };
  const { dispatch } = build(
    { data: convertExercisesToData([stored(1)]), mode: 'saveDailyAndDef', originalData: original, trainingPlanID: 3 },
    { ...services, dailyWorkoutService: { get$, set$: ok } },
  );
  dispatch(actions.workoutBuilderSave());
  await new Promise(setImmediate);
  const [[plan], [days]] = ok.mock.calls as [[object], [object]];
  expect(plan).toHaveProperty('exercises', [{ def: stored(1).def }]);
  expect(days).toMatchObject({ dailyWorkouts: [{ status: 'tracked', exercises: done }] });
});

test('results that were taken back while the builder stood open do not come back with it', async () => {
  ok.mockClear();
  const done = { ...stored(1), stats: [{ id: 1, setID: 1, reps: 8 }] };
  const get$ = () => answer({ dailyWorkouts: [{ ...day, status: 'scheduled', exercises: [stored(1)] }] });
  const original = { ...day, status: 'tracked' as const, exercises: [done] };
  const { dispatch } = build(
    { data: convertExercisesToData([done]), mode: 'saveDailyWorkout', originalData: original },
    { ...services, dailyWorkoutService: { get$, set$: ok } },
  );
  dispatch(actions.workoutBuilderSave());
  await new Promise(setImmediate);
  expect(ok.mock.calls).toMatchObject([[{ dailyWorkouts: [{ status: 'scheduled', exercises: [{ stats: [] }] }] }]]);
});

test('a set that is taken out of a workout that was done takes its results along', async () => {
  ok.mockClear();
  const done = { ...stored(1), stats: [8, 6, 4].map((reps, i) => ({ id: i, setID: i + 1, reps })) };
  const original = { ...day, status: 'tracked' as const, exercises: [done] };
  const get$ = () => answer({ dailyWorkouts: [original] });
  const { dispatch, current } = build(
    { data: convertExercisesToData([done]), mode: 'saveDailyWorkout', originalData: original },
    { ...services, dailyWorkoutService: { get$, set$: ok } },
  );
  const [item] = current().data;
  if (item) dispatch(actions.workoutBuilderUpdateItem({ sets: 2 }, item));
  dispatch(actions.workoutBuilderSave());
  await new Promise(setImmediate);
  expect(ok.mock.calls).toMatchObject([[{ dailyWorkouts: [{ exercises: [{ stats: done.stats.slice(0, 2) }] }] }]]);
});

test('a workout that is being built waits below the builder of another one', () => {
  const { dispatch, current, getState } = build({});
  const begin = (type: 'workoutRegular' | 'workoutCircuit') =>
    dispatch(actions.workoutBuilderAddWOD(type, ['2026-03-01']));
  begin('workoutRegular');
  dispatch(actions.updateWorkoutBuilderInstructions('Slowly'));
  dispatch(actions.workoutBuilderData({ search: { phrase: 'row' } }));
  dispatch(navigateTo('MessengerThread', {}));
  begin('workoutCircuit');
  expect([current().type, current().instructions]).toEqual(['workoutCircuit', undefined]);
  dispatch(navigateBack());
  expect(current()).toMatchObject({ type: 'workoutRegular', instructions: 'Slowly' });
  expect(getState().workoutBuilder.covered).toEqual({});
  expect(getState().workoutBuilder.search.phrase).toBe('row');
});
