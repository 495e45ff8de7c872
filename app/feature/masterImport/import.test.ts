import { defer, NEVER, of, throwError } from 'rxjs';
import { showInfo, showPromt } from '@/base/alerts/actions';
import { RequestError } from '@/api/httpClient';
import { navigateTo } from '@/navigation/actions';
import { runEpics } from '@/testing/epics';
import { trainerAccount } from '@/testing/state';
import { selectTrainingPlan } from '@/feature/trainingPlans/actions';
import { openImportMasterWorkouts } from '@/feature/workoutBuilder/actions';
import {
  fetchMoreDataForMasterWorkout,
  fetchWorkoutList,
  resetSelectedWorkout,
  saveSelectedWorkout,
  selectWorkout,
  storeWorkoutList,
} from './actions';
import { masterImportEpics } from './epics';
import { restructureImportMasterWorkout } from './model';

/** Each copy is answered by the next code; 0 lets it pass. */
function start(codes: number[], chosen: string[]) {
  const copies: string[] = [];
  const copy$ = jest.fn((id: number | string, ...rest: unknown[]) =>
    defer(() => {
      copies.push([id, rest[4]].filter(Boolean).join(' '));
      const code = codes.shift() ?? 0;
      const refusal = { data: { code }, status: 409 } as never;
      return code ? throwError(() => new RequestError('refused', {} as never, refusal)) : of({ data: {} });
    }),
  );
  const getWorkoutList$ = () => of({ data: { workouts: [], total: 0 } });
  const app = runEpics([masterImportEpics], {
    state: { user: trainerAccount },
    services: { workoutDefService: { copy$, getWorkoutList$ } } as never,
  });
  app.dispatch(openImportMasterWorkouts());
  for (const id of chosen) app.dispatch(selectWorkout({ id, title: id }));
  const answer = (text: string) => {
    const prompts = app.actions.filter(showPromt.match);
    prompts
      .at(-1)
      ?.payload.buttons?.find((button) => button.text === text)
      ?.onPress?.();
  };
  return {
    ...app,
    copies,
    phases: () => copy$.mock.calls.map(([, phase]) => phase),
    answer,
    run: () => app.dispatch(saveSelectedWorkout(chosen.length)),
    state: () => app.getState().videoWorkout.importWorkout,
    top: () => app.getState().nav.routes.at(-1)?.routeName,
  };
}

test.each([
  ['one copy after the other', [], [], ['A', 'B', 'C']],
  ['a taken name, twice as a copy', [20, 0, 20], ['Keep Both', 'Keep Both'], ['A', 'A rename', 'B', 'B rename', 'C']],
  ['a taken name that is replaced', [20], ['Replace'], ['A', 'A replace', 'B', 'C']],
  ['a video workout stays, and the next ones follow', [1221], ['OK'], ['A', 'B', 'C']],
])('an import ends with the phase: %s', (_what, codes, answers, copied) => {
  const { run, answer, copies, top, types } = start([...codes], ['A', 'B', 'C']);
  run();
  answers.forEach(answer);
  expect(copies).toEqual(copied);
  expect([top(), types()]).toEqual([
    expect.not.stringMatching('Import'),
    expect.arrayContaining(['REFRESH_TRAINING_AND_MEAL_PLAN']),
  ]);
});

test('an import goes on into its phase, whatever the user looks at meanwhile', () => {
  const { run, dispatch, answer, phases } = start([20], ['A', 'B']);
  dispatch(selectTrainingPlan(4, trainerAccount.userid));
  run();
  dispatch(selectTrainingPlan(5, trainerAccount.userid));
  answer('Keep Both');
  expect(phases()).toEqual([4, 4, 4]);
});

test('a failed copy is told, what is left can be copied again, and the phase shows what was copied', () => {
  const { run, actions, state, top, types } = start([0, 500], ['A', 'B']);
  run();
  expect(types()).toContain('REFRESH_TRAINING_AND_MEAL_PLAN');
  expect(actions.filter(showInfo.match).map(({ payload }) => payload.message)).toEqual(['Unable to copy']);
  expect([state().showProgressBar, state().selectedWorkoutList.length, top()]).toEqual([
    false,
    1,
    'ImportMasterWorkout',
  ]);
});

test('a single video workout of a taken name leaves the user on the page, with nothing chosen', () => {
  const { run, answer, state, top } = start([1221], ['A']);
  run();
  answer('OK');
  expect([state().showProgressBar, state().selectedWorkoutList, top()]).toEqual([false, [], 'ImportMasterWorkout']);
});

test('a second tap starts nothing, and who leaves is not sent back further', () => {
  const { run, dispatch, copies, answer, top } = start([20], ['A', 'B']);
  run();
  run();
  expect(copies).toEqual(['A']);
  dispatch(resetSelectedWorkout());
  dispatch(navigateTo('Units'));
  answer('Keep Both');
  expect([copies, top()]).toEqual([['A', 'A rename'], 'Units']);
});

test('an import that ends below another page no longer covers its own', () => {
  const { run, dispatch, answer, state, top } = start([20], ['A']);
  run();
  dispatch(navigateTo('Units'));
  answer('Keep Both');
  expect([state().showProgressBar, top()]).toEqual([false, 'Units']);
});

test('lists that did not come are not called empty, and can be asked for again', () => {
  const { sharedWorkouts, personalWorkouts } = restructureImportMasterWorkout({
    shared: { total: 0, workoutList: [] },
  });
  expect([...sharedWorkouts, ...personalWorkouts]).toEqual([
    { id: 'null', title: 'No master workouts found in this folder' },
    { id: 'null', title: 'Unable to load', retry: fetchWorkoutList() },
  ]);
});

test('a list that begins anew while its next page is on its way goes on from its new end', () => {
  const getWorkoutList$ = jest.fn((_wanted: { start: number }) => NEVER);
  const { dispatch } = runEpics([masterImportEpics], {
    state: { user: trainerAccount },
    services: { workoutDefService: { getWorkoutList$ } } as never,
  });
  for (const length of [40, 40, 20]) {
    const workouts = Array.from({ length }, (_, id) => ({ id, name: '', type: 'workoutRegular' }));
    dispatch(storeWorkoutList(workouts, 88, 'shared'));
    dispatch(fetchMoreDataForMasterWorkout('masterWorkout', 'shared'));
  }
  expect(getWorkoutList$.mock.calls.map(([{ start }]) => start)).toEqual([40, 20]);
});
