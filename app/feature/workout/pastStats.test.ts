import { of, Subject, throwError, type Observable } from 'rxjs';
import type { DailyWorkout } from '@/api/workoutRecord';
import { runEpics } from '@/testing/epics';
import { clientAccount } from '@/testing/state';
import { getPastStats, retryPastStats, workoutEndEdit } from './actions';
import { pastStatsEpics } from './pastStatsEpic';

type Answer = Observable<{ data: { pastStats: object[] } }>;
const answer = (reps: number): Answer => of({ data: { pastStats: [{ stats: [{ id: 1, setID: 1, reps }] }] } });

function start(ask: (exerciseID: number) => Answer) {
  const getPastStats$ = jest.fn((_user: number, exerciseID: number) => ask(exerciseID));
  const app = runEpics([pastStatsEpics], {
    state: { user: clientAccount, workout: { edit: { 7: [{ id: 7, exercises: [] } as unknown as DailyWorkout] } } },
    services: { exerciseService: { getPastStats$ } } as never,
  });
  return {
    ...app,
    asked: () => getPastStats$.mock.calls.map(([, exerciseID]) => exerciseID),
    known: () => app.getState().workout.pastStats[7]?.map(({ exerciseID, failed }) => [exerciseID, failed]),
  };
}

test('earlier results are asked for once each, as far as they have come into sight', () => {
  let isOnline = false;
  const { dispatch, asked, known } = start((id) => (id === 2 && !isOnline ? throwError(() => new Error()) : answer(8)));
  dispatch(getPastStats(7, [1, 2]));
  dispatch(getPastStats(7, [1, 2, 3]));
  expect(asked()).toEqual([1, 2, 3]);
  expect(known()).toEqual([
    [1, false],
    [2, true],
    [3, false],
  ]);
  isOnline = true;
  dispatch(retryPastStats(7));
  expect(asked()).toEqual([1, 2, 3, 2]);
  expect(known()?.[1]).toEqual([2, false]);
});

test('nothing more is asked for, or kept, once the workout is not tracked any longer', () => {
  const slow = new Subject<{ data: { pastStats: object[] } }>();
  const { dispatch, asked, known } = start(() => slow);
  dispatch(getPastStats(7, [1, 2]));
  dispatch(getPastStats(7, [1, 2, 3]));
  dispatch(workoutEndEdit(7));
  slow.next({ data: { pastStats: [] } });
  expect(asked()).toEqual([1]);
  expect(known()).toBeUndefined();
});
