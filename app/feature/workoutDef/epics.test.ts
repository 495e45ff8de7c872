import { of, Subject, throwError, type Observable } from 'rxjs';
import { isBusy } from '@/base/busy/useIsBusy';
import { runEpics } from '@/testing/epics';
import { clientAccount } from '@/testing/state';
import { getDailyWorkoutList, removeDailyWokroutList } from '@/feature/trainingPlans/actions';
import { addCardio } from '@/feature/cardio/actions';
import { cardioEpics } from '@/feature/cardio/epics';
import { busyDays } from '@/feature/trainingPlans/model';
import { trainingPlanEpics } from '@/feature/trainingPlans/epics';
import { storedDays } from '@/feature/trainingPlans/reducer';
import { navigateBack, navigateTo, resetTo } from '@/navigation/actions';
import { addDailyWorkout, quickStartDailyWorkout } from '@/feature/workout/actions';
import { dailyWorkoutEpics } from '@/feature/workout/scheduleEpics';
import { busyWorkout } from '@/feature/workout/selectors';
import { scheduleDailyWorkouts } from './actions';
import { workoutDefEpics } from './epics';
import { getCurrentDate } from '@/ui/format/dateHelper';

const openDefinition = (workoutId: number) => ({
  index: 0,
  routes: [{ key: 'def', routeName: 'WorkoutDef' as const, params: { workoutId } }],
});
const settle = () => new Promise((done) => setTimeout(done, 5));

function start() {
  const dailyWorkoutService = {
    add: jest.fn(() => Promise.resolve({ dailyWorkoutIDs: [9] })),
    get: () => new Promise(() => undefined),
    delete$: jest.fn(() => of({})),
  };
  const day = (id: number, date: string, createdBy = clientAccount.userid) => ({
    id,
    date,
    createdBy: { id: createdBy },
  });
  const done = { ...day(4, '2026-03-02'), status: 'tracked' as const };
  const dailyWorkouts = [day(1, '2026-03-02'), day(2, '2026-03-04'), day(3, '2026-03-06', 5), done];
  const getDailyWorkoutList$ = jest.fn((_user: number, _workout: number): Observable<object> =>
    of({ data: { dailyWorkouts } }),
  );
  const app = runEpics([dailyWorkoutEpics, cardioEpics, workoutDefEpics, trainingPlanEpics], {
    state: {
      user: clientAccount,
      nav: openDefinition(7),
      scheduledWorkouts: {
        [clientAccount.userid]: { 4: { dailyWorkouts: [{ workoutDefID: 7, dailyWorkouts }] } },
      },
    },
    services: {
      dailyWorkoutService,
      cardioService: { add: dailyWorkoutService.add },
      trainingPlanService: { getDailyWorkoutList$ },
    } as never,
  });
  return { ...app, dailyWorkoutService, getDailyWorkoutList$ };
}

test.each([
  ['of a phase', addDailyWorkout(7, '2026-03-01', true)],
  ['of a post', quickStartDailyWorkout({ workoutID: 7, messageID: 3, closeForm: true })],
])('a workout %s that is started twice at once stands on the day once', async (_whose, action) => {
  const { dispatch, getState, dailyWorkoutService } = start();
  dispatch(action);
  dispatch(action);
  expect(isBusy(getState(), busyWorkout(7))).toBe(true);
  await settle();
  expect(dailyWorkoutService.add).toHaveBeenCalledTimes(1);
  expect([isBusy(getState(), busyWorkout(7)), getState().nav.routes.at(-1)?.routeName]).toEqual([
    false,
    'WorkoutTracker',
  ]);
});

test.each([
  addDailyWorkout(7, getCurrentDate()),
  quickStartDailyWorkout({ workoutID: 7, messageID: 3 }),
  addCardio([getCurrentDate()], 2),
])('what $type adds does not open over what was opened since', async (add) => {
  const { dispatch, getState, dailyWorkoutService } = start();
  let answer: (added: { id: number; dailyWorkoutIDs: number[] }) => void = () => undefined;
  dailyWorkoutService.add.mockReturnValue(new Promise((done) => (answer = done)));
  dispatch(add);
  await settle();
  dispatch(navigateTo('MessengerThread', { threadID: 5 }));
  answer({ id: 9, dailyWorkoutIDs: [9] });
  await settle();
  expect(getState().nav.routes.at(-1)?.routeName).toBe('MessengerThread');
});

test('the picked days become the schedule, but for those of the trainer and what was done', async () => {
  const { dispatch, getState, dailyWorkoutService } = start();
  dispatch(scheduleDailyWorkouts(7, ['2026-03-04', '2026-03-05'], clientAccount.userid, 4));
  await settle();
  expect(dailyWorkoutService.delete$.mock.calls).toEqual([[[1], clientAccount.userid]]);
  expect(dailyWorkoutService.add.mock.calls).toEqual([[7, '2026-03-05', clientAccount.userid]]);
  expect(isBusy(getState(), busyDays(7))).toBe(false);
});

test('what was done since its days were loaded stays when they are taken away', async () => {
  const { dispatch, dailyWorkoutService, getDailyWorkoutList$ } = start();
  const done = { id: 1, date: '2026-03-02', status: 'tracked' };
  getDailyWorkoutList$.mockReturnValue(of({ data: { dailyWorkouts: [done, { id: 2, date: '2026-03-04' }] } }));
  dispatch(scheduleDailyWorkouts(7, [], clientAccount.userid, 4));
  await settle();
  expect(dailyWorkoutService.delete$.mock.calls).toEqual([[[2], clientAccount.userid]]);
});

test('a refused schedule is told, adds nothing, and leaves the screen usable', async () => {
  const { dispatch, getState, dailyWorkoutService, types } = start();
  dailyWorkoutService.delete$.mockReturnValueOnce(throwError(() => new Error('refused')));
  dispatch(scheduleDailyWorkouts(7, ['2026-03-05'], clientAccount.userid, 4));
  await settle();
  expect([dailyWorkoutService.add.mock.calls, isBusy(getState(), busyDays(7))]).toEqual([[], false]);
  expect(types()).toContain('SHOW_INFO');
});

test('each open workout has its own days, whichever come first, and none that was left', async () => {
  const { dispatch, getState, getDailyWorkoutList$ } = start();
  const answers: Record<number, Subject<object>> = { 7: new Subject(), 8: new Subject(), 9: new Subject() };
  getDailyWorkoutList$.mockImplementation((_user, id) => answers[id] as Subject<object>);
  const known = () => {
    const { dailyWorkouts = [] } = getState().scheduledWorkouts[clientAccount.userid]?.[4] ?? {};
    return dailyWorkouts.map(({ workoutDefID, dailyWorkouts: days }) => [workoutDefID, days[0]?.id]);
  };
  for (const id of [7, 8, 9]) {
    dispatch(navigateTo('WorkoutDef', { workoutId: id } as never));
    dispatch(getDailyWorkoutList(4, id));
  }
  dispatch(navigateBack());
  for (const id of [9, 8, 7]) answers[id]?.next({ data: { dailyWorkouts: [{ id, date: '2026-03-09' }] } });
  await settle();
  expect(known()).toEqual([
    [8, 8],
    [7, 7],
  ]);
  dispatch(removeDailyWokroutList(8));
  expect(known()).toEqual([[7, 7]]);
  expect(storedDays(getState())).toEqual(getState().scheduledWorkouts);
  dispatch(resetTo('Main'));
  expect(storedDays(getState())).toEqual({});
});
