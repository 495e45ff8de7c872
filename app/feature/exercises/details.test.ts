import { Subject, throwError } from 'rxjs';
import { runEpics } from '@/testing/epics';
import { clientAccount } from '@/testing/state';
import { clearExerciseDetails, loadPastStatsExerciseDetails, updateExerciseDetails } from './actions';
import { exerciseDetailsEpics } from './detailsEpics';

const results = (count: number) =>
  Array.from({ length: count }, (_, i) => ({ date: '2026-03-01', dailyExerciseID: i, stats: [] }));

function start() {
  const exercises = new Map<number, Subject<unknown>>();
  const answer = <Data>(data: Data) => {
    const answer$ = new Subject<{ data: Data }>();
    queueMicrotask(() => {
      answer$.next({ data });
      answer$.complete();
    });
    return answer$;
  };
  const exerciseService = {
    get$: (id: number) => {
      const exercise$ = new Subject();
      exercises.set(id, exercise$);
      return exercise$;
    },
    getBestStats$: () => answer({ bestStats: { maxReps: 12 } }),
    getPastStats$: jest.fn((_user: number, _id: number, _start: number, count: number) =>
      answer({ pastStats: results(Math.min(count, 45)) }),
    ),
  };
  const app = runEpics([exerciseDetailsEpics], {
    state: { user: clientAccount },
    services: { exerciseService } as never,
  });
  const settle = () => new Promise(setImmediate);
  return {
    ...app,
    exerciseService,
    settle,
    details: () => app.getState().exerciseDetails,
    tell: async (id: number) => {
      await settle();
      exercises.get(id)?.next({ data: { id } });
      exercises.get(id)?.complete();
      await settle();
    },
  };
}

const USER = clientAccount.userid;

test('an answer counts only for the exercise that is open', async () => {
  const { dispatch, details, tell } = start();
  dispatch(updateExerciseDetails(1, USER));
  dispatch(updateExerciseDetails(2, USER));
  await tell(1);
  expect(details()).toMatchObject({ exercise: null });
  await tell(2);
  expect(details()).toMatchObject({ exercise: { id: 2 }, bestStats: { maxReps: 12 } });
  dispatch(updateExerciseDetails(3, USER));
  dispatch(clearExerciseDetails());
  await tell(3);
  expect(details()).toMatchObject({ exercise: null, pastStats: [] });
});

test('past results come thirty more at a time, until there are no more', async () => {
  const { dispatch, details, tell, settle, exerciseService } = start();
  dispatch(updateExerciseDetails(1, USER));
  await tell(1);
  for (const _time of [1, 2]) {
    dispatch(loadPastStatsExerciseDetails(1, USER));
    dispatch(loadPastStatsExerciseDetails(1, USER));
    await settle();
  }
  expect(exerciseService.getPastStats$.mock.calls.map((call) => call.slice(2))).toEqual([
    [1, 30],
    [1, 60],
    [1, 75],
  ]);
  expect(details().pastStats).toHaveLength(45);
});

test('a failure is told as one, not as an exercise without results', async () => {
  const { dispatch, details, settle, exerciseService } = start();
  exerciseService.getPastStats$.mockReturnValueOnce(throwError(() => new Error('offline')) as never);
  dispatch(updateExerciseDetails(1, USER));
  await settle();
  expect(details()).toMatchObject({ exercise: null, hasFailed: true });
});
