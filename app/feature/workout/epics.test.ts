import { of, Subject, throwError } from 'rxjs';
import type { DailyWorkout } from '@/api/workoutRecord';
import { userDocument } from '@/base/account/actions';
import { busyEpic } from '@/base/busy/whileBusy';
import { clearData } from '@/core/actions';
import { addComment } from '@/feature/comments/actions';
import { commentEpic } from '@/feature/comments/epic';
import { summaryEvents } from '@/feature/summary/summaryScreen';
import { summaryEpics } from '@/feature/summary/epics';
import { navigateBack, navigateTo } from '@/navigation/actions';
import { runEpics } from '@/testing/epics';
import { refusal } from '@/testing/refusal';
import { clientAccount, trainerAccount } from '@/testing/state';
import {
  deleteDailyWorkout,
  discardDailyWorkoutFromWOD,
  getDailyWorkout,
  openDailyWorkout,
  rpeDone,
  saveDailyWorkoutWithRpe,
  saveRpe,
  setStatusDailyWorkout,
  updateWorkout,
  workoutStartEdit,
  type RatedSave,
} from './actions';
import { rpeEpics } from './saveEpics';
import { selectWorkout } from './selectors';
import { dailyWorkoutEpics } from './scheduleEpics';

const legs: DailyWorkout = {
  id: 7,
  workoutID: 2,
  userID: 21,
  date: '2026-03-01',
  name: 'Legs',
  type: 'workoutRegular',
  status: 'scheduled',
  exercises: [],
};
const settle = () => new Promise((done) => setTimeout(done, 5));

function start({ workout = legs, newId = 7, user = clientAccount } = {}) {
  const dailyWorkoutService = {
    get: jest.fn((_user: number, [id = 0]: number[]) =>
      Promise.resolve({ dailyWorkouts: [{ ...workout, id, status: 'tracked' }] }),
    ),
    save: jest.fn((_sent: object) => Promise.resolve({ dailyWorkoutIDs: [newId] })),
    delete$: jest.fn(() => of({})),
    setStatus$: (id: number) => of({ data: { id } }),
  };
  const trainingPlanService = { getDailyWorkoutList$: jest.fn(() => of({ data: { dailyWorkouts: [] as object[] } })) };
  const userService = { getClientSummary$: () => of({ data: { workoutsTotal: 4 } }) };
  const app = runEpics([busyEpic, rpeEpics, dailyWorkoutEpics, summaryEpics, commentEpic], {
    state: { user, workout: { data: { 7: [workout] } } },
    services: { dailyWorkoutService, trainingPlanService, userService } as never,
  });
  const rated = { data: { dailyWorkouts: [workout] }, status: 'tracked', commentType: 'dailyWorkout' } as RatedSave;
  return {
    ...app,
    dailyWorkoutService,
    trainingPlanService,
    rate: () => app.dispatch(rpeDone({ attachTo: 7, value: 7, comment: 'Puh', data: rated })),
    trackers: () => app.getState().nav.routes.filter(({ routeName }) => routeName === 'WorkoutTracker'),
  };
}
afterEach(() => summaryEvents.removeAll());

test('a workout that is opened once more neither waits nor fails with the first try', async () => {
  const { dispatch, dailyWorkoutService, getState } = start();
  let giveUp = () => undefined as void;
  const hanging = new Promise<never>((_done, fail) => {
    giveUp = () => fail(new Error('Too late'));
  });
  dailyWorkoutService.get.mockReturnValueOnce(hanging);
  dispatch(openDailyWorkout({ id: 7 }));
  dispatch(navigateBack());
  dispatch(openDailyWorkout({ id: 7 }));
  await settle();
  expect(selectWorkout(getState(), 7)).toMatchObject({ inProgress: false, workout: { status: 'tracked' } });
  giveUp();
  await settle();
  expect(selectWorkout(getState(), 7).error).toBeUndefined();
});

test('a workout that is opened after its save does not wait for what that one loads', async () => {
  const { dispatch, dailyWorkoutService, getState } = start();
  dailyWorkoutService.get.mockReturnValueOnce(new Promise(() => undefined));
  dispatch(updateWorkout(7, 7));
  dispatch(openDailyWorkout({ id: 7 }));
  await settle();
  expect(selectWorkout(getState(), 7).inProgress).toBe(false);
});

test('what was said of a workout stays until it is saved', async () => {
  const { dispatch, dailyWorkoutService, rate, getState } = start();
  dispatch(saveRpe({ attachTo: 7, value: 7, comment: 'Puh' }));
  dailyWorkoutService.save.mockRejectedValueOnce(new Error('Too late'));
  rate();
  await settle();
  expect(getState().rpe[7]).toEqual({ value: 7, comment: 'Puh' });
  rate();
  await settle();
  expect(getState().rpe[7]).toBeUndefined();
});

test('a first completion is rated first, then saved once with all that was said, and its tracker takes the new id', async () => {
  const { dispatch, dailyWorkoutService, rate, trackers, getState } = start({ newId: 8 });
  const shown = jest.fn();
  summaryEvents.on('showSummary', shown);
  dispatch(openDailyWorkout({ id: 7, messageID: 3 }));
  dispatch(workoutStartEdit(7, [legs]));
  dispatch(
    addComment({ attachTo: 7, commentType: 'dailyWorkout', attachToUser: 21, status: 'scheduled', comments: 'Slow' }),
  );
  dispatch(saveDailyWorkoutWithRpe({ dailyWorkouts: [legs] }, 'tracked'));
  await settle();
  expect([dailyWorkoutService.save.mock.calls, getState().nav.routes.at(-1)?.routeName]).toEqual([[], 'RPE']);
  rate();
  rate();
  await settle();
  expect(dailyWorkoutService.save).toHaveBeenCalledTimes(1);
  expect(dailyWorkoutService.save.mock.calls[0]?.[0]).toMatchObject({
    dailyWorkouts: [
      { status: 'tracked', exercises: null, comments: [{ comment: 'Slow' }, { rpe: 7, comment: 'Puh' }] },
    ],
  });
  expect(shown).toHaveBeenCalledWith(expect.objectContaining({ mode: 'workout', total: 4 }));
  expect(trackers()).toMatchObject([{ key: '8_workoutTracker', params: { workoutId: 8, messageID: 3 } }]);
  expect(getState().workout).toMatchObject({ edit: {} });
  expect(getState().busy).toEqual({});
});

test('a refused save says so and keeps what was typed', async () => {
  const { dispatch, dailyWorkoutService, rate, getState, types } = start();
  dispatch(workoutStartEdit(7, [legs]));
  dailyWorkoutService.save.mockRejectedValueOnce(new Error('refused'));
  rate();
  await settle();
  expect(getState()).toMatchObject({ workout: { edit: { 7: [legs] } }, busy: {} });
  expect(types()).toContain('SHOW_INFO');
});

test('what was opened while a workout is saved stays, and its rating does not come back', async () => {
  const { dispatch, rate, getState } = start();
  dispatch(openDailyWorkout({ id: 7 }));
  dispatch(saveDailyWorkoutWithRpe({ dailyWorkouts: [legs] }, 'tracked'));
  await settle();
  rate();
  dispatch(navigateTo('MessengerThread', {}));
  await settle();
  expect(getState().nav.routes.map(({ routeName }) => routeName)).toEqual([
    'SplashScreen',
    'WorkoutTracker',
    'MessengerThread',
  ]);
});

test('a posted workout that was opened from the calendar is saved without a word on its post, and stays with it', async () => {
  const { dispatch, dailyWorkoutService, getState } = start({ workout: { ...legs, messageID: 5 } });
  dispatch(openDailyWorkout({ id: 7 }));
  await settle();
  dispatch(saveDailyWorkoutWithRpe({ dailyWorkouts: getState().workout.data[7] ?? [] }, 'tracked'));
  await settle();
  expect(JSON.stringify(dailyWorkoutService.save.mock.calls)).not.toContain('messageID');
});

test('every open tracker of a workout takes its new id', async () => {
  const { dispatch, rate, trackers } = start({ newId: 8 });
  dispatch(openDailyWorkout({ id: 7 }));
  dispatch(openDailyWorkout({ id: 7, qdUsageInfo: { from: 'notifCenter' } }));
  rate();
  await settle();
  expect(trackers().map(({ params }) => params?.workoutId)).toEqual([8, 8]);
});

test('what the client has done stays when the trainer, who still saw the workout as to do, completes it', async () => {
  const squat = { dailyExerciseID: 1, def: { id: 3, name: 'Squat' } };
  const press = { dailyExerciseID: 2, def: { id: 4, name: 'Press' } };
  const [byClient, byTrainer] = [[{ setID: 1, reps: 5 }], [{ setID: 1, reps: 8 }]];
  const opened = { ...legs, exercises: [squat, { ...press, stats: byTrainer }] } as DailyWorkout;
  const { dailyWorkoutService, rate } = start({ workout: opened });
  const done = { ...opened, status: 'tracked', exercises: [{ ...squat, stats: byClient }, press] } as never;
  dailyWorkoutService.get.mockResolvedValueOnce({ dailyWorkouts: [done] });
  rate();
  await settle();
  expect(dailyWorkoutService.save.mock.calls[0]?.[0]).toMatchObject({
    dailyWorkouts: [{ exercises: [{ stats: byClient }, { stats: byTrainer }] }],
  });
});

test('a workout of a master program that was done meanwhile, and has a new id since, is not saved a second time', async () => {
  const { rate, dailyWorkoutService, trainingPlanService } = start();
  dailyWorkoutService.get.mockRejectedValueOnce(refusal({ code: 404 }));
  trainingPlanService.getDailyWorkoutList$.mockReturnValueOnce(
    of({ data: { dailyWorkouts: [{ id: 9, date: legs.date }] } }),
  );
  rate();
  await settle();
  expect(dailyWorkoutService.save.mock.calls).toMatchObject([[{ dailyWorkouts: [{ id: 9 }] }]]);
});

test('results of a workout that was deleted meanwhile are saved as a new one', async () => {
  const { dispatch, dailyWorkoutService, trainingPlanService, rate, trackers } = start({ newId: 9 });
  dispatch(openDailyWorkout({ id: 7 }));
  await settle();
  dailyWorkoutService.get.mockRejectedValueOnce(refusal({ code: 404 }));
  // The workout of the plan can have gone with it.
  trainingPlanService.getDailyWorkoutList$.mockReturnValueOnce(throwError(() => refusal({ code: 404 })));
  dailyWorkoutService.save.mockRejectedValueOnce(refusal({ code: 404 }));
  rate();
  await settle();
  expect(dailyWorkoutService.save).toHaveBeenLastCalledWith({
    dailyWorkouts: [expect.objectContaining({ id: 0, name: 'Legs', date: legs.date, status: 'tracked' })],
  });
  expect(trackers()).toMatchObject([{ params: { workoutId: 9 } }]);
});

test('after a good save whose workout cannot be loaded the tracker is back and offers to try again', async () => {
  const { dispatch, dailyWorkoutService, rate, getState, types } = start();
  dispatch(openDailyWorkout({ id: 7 }));
  dispatch(saveDailyWorkoutWithRpe({ dailyWorkouts: [legs] }, 'tracked'));
  await settle();
  dailyWorkoutService.save.mockImplementationOnce(() => {
    dailyWorkoutService.get.mockRejectedValueOnce(new Error('offline'));
    return Promise.resolve({ dailyWorkoutIDs: [7] });
  });
  rate();
  await settle();
  expect(getState().nav.routes.at(-1)?.routeName).toBe('WorkoutTracker');
  expect([getState().workout.error[7], types().includes('REFRESH_CALENDAR')]).toEqual(['CONNECTION_ERROR', true]);
});

test('what one user of the phone was tracking waits for them, unseen by the next', () => {
  const { dispatch, getState } = start();
  dispatch(workoutStartEdit(7, [legs]));
  dispatch(clearData(clientAccount.userid));
  dispatch(userDocument(trainerAccount));
  expect(selectWorkout(getState(), 7)).toMatchObject({ workout: undefined, isEdited: false });
  dispatch(clearData(trainerAccount.userid));
  dispatch(userDocument(clientAccount));
  expect(selectWorkout(getState(), 7)).toMatchObject({ workout: legs, isEdited: true });
});

test('whoever reverts a workout while correcting its results no longer tracks it', async () => {
  const { dispatch, getState } = start();
  dispatch(openDailyWorkout({ id: 7 }));
  dispatch(workoutStartEdit(7, [{ ...legs, status: 'tracked' }]));
  dispatch(setStatusDailyWorkout(7, 'scheduled'));
  await settle();
  expect(getState().workout.edit).toEqual({});
});

test.each([
  ['closed it', [navigateBack()], []],
  ['gone on from it', [navigateTo('MessengerThread', {})], ['8_workoutTracker', 'MessengerThread']],
])('a changed workout does not come back to who has %s meanwhile', async (_how, steps, open) => {
  const { dispatch, getState } = start();
  dispatch(openDailyWorkout({ id: 7 }));
  dispatch(updateWorkout(8, 7));
  steps.forEach(dispatch);
  await settle();
  expect(getState().nav.routes.map(({ key }) => key)).toEqual(['SplashScreen', ...open]);
});

test('the card of a posted workout that is gone leaves the thread open', async () => {
  const { dispatch, dailyWorkoutService, types, getState } = start();
  dispatch(navigateTo('MessengerThread', {}));
  dailyWorkoutService.get.mockResolvedValueOnce({ code: 404, dailyWorkouts: [] } as never);
  dispatch(getDailyWorkout(7, 3));
  await settle();
  expect(types()).not.toContain('ERROR_ITEM_NOT_FOUND');
  expect(selectWorkout(getState(), 7).error).toBe('ENTRY_DELETED');
  // Who tracks it keeps the results, and may save them.
  dispatch(workoutStartEdit(7, [legs]));
  expect(selectWorkout(getState(), 7).error).toBeUndefined();
});

test('a trainer who has changed a client’s workout loads it again as the client’s', () => {
  const { dispatch, dailyWorkoutService } = start({ user: trainerAccount });
  dispatch(getDailyWorkout(7));
  expect(dailyWorkoutService.get).toHaveBeenCalledWith(21, [7]);
});

test('a workout that is gone is told; a deleted one leaves nothing to return to', async () => {
  const done: DailyWorkout = { ...legs, status: 'tracked' };
  const { dispatch, dailyWorkoutService, types, getState } = start({ workout: done });
  dailyWorkoutService.get.mockResolvedValueOnce({ code: 404, dailyWorkouts: [] } as never);
  dispatch(getDailyWorkout(7));
  await settle();
  expect(types()).toContain('ERROR_ITEM_NOT_FOUND');
  dispatch(workoutStartEdit(7, [done]));
  dailyWorkoutService.delete$.mockReturnValueOnce(throwError(() => new Error('offline')));
  dispatch(deleteDailyWorkout({ id: 7, userID: 21 }));
  await settle();
  expect(getState().workout.edit).toHaveProperty('7');
  dispatch(openDailyWorkout({ id: 7, clientID: 33 }));
  dispatch(deleteDailyWorkout({ id: 7, userID: 21 }));
  await settle();
  expect(getState().workout.edit).toEqual({});
});

test('what was done since a workout was opened is shown, and not deleted with it', async () => {
  const { dispatch, dailyWorkoutService, getState } = start();
  dispatch(openDailyWorkout({ id: 7 }));
  dispatch(workoutStartEdit(7, [legs]));
  dispatch(deleteDailyWorkout({ id: 7, userID: 21 }));
  await settle();
  expect(dailyWorkoutService.delete$).not.toHaveBeenCalled();
  expect(selectWorkout(getState(), 7).workout?.status).toBe('tracked');
});

test('a workout that is opened while another one is being deleted stays open', async () => {
  const { dispatch, dailyWorkoutService, trackers } = start();
  const answer = new Subject<object>();
  dailyWorkoutService.get.mockResolvedValueOnce({ dailyWorkouts: [legs] } as never);
  dispatch(openDailyWorkout({ id: 7 }));
  await settle();
  dailyWorkoutService.get.mockReturnValueOnce(answer as never);
  dispatch(deleteDailyWorkout({ id: 7, userID: 21 }));
  await settle();
  dispatch(openDailyWorkout({ id: 8 }));
  answer.next({ dailyWorkouts: [legs] });
  await settle();
  expect(dailyWorkoutService.delete$).toHaveBeenCalled();
  expect(trackers().map(({ params }) => params?.workoutId)).toEqual([7, 8]);
});

test('a post is asked who does its workout once the one that was discarded is gone', async () => {
  const { dispatch, dailyWorkoutService, types } = start();
  const deleted = new Subject<object>();
  dailyWorkoutService.get.mockResolvedValueOnce({ dailyWorkouts: [legs] } as never);
  dailyWorkoutService.delete$.mockReturnValueOnce(deleted as never);
  dispatch(discardDailyWorkoutFromWOD(7, 3, 'scheduled'));
  await settle();
  expect(types()).not.toContain('HANDLE_WOD_WORKOUT_STATUS');
  deleted.next({});
  deleted.complete();
  await settle();
  expect(types()).toContain('HANDLE_WOD_WORKOUT_STATUS');
});

test('what a trainer has entered meanwhile stays when the client discards the started workout', async () => {
  const { dispatch, dailyWorkoutService } = start();
  dispatch(discardDailyWorkoutFromWOD(7, 3, 'scheduled'));
  await settle();
  expect(dailyWorkoutService.delete$).not.toHaveBeenCalled();
});
