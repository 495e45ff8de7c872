import { concat, defer, EMPTY, map, mergeMap, of, type ObservableInput } from 'rxjs';
import { errorItemNotFound } from '@/base/alerts/actions';
import * as User from '@/base/account/selectors';
import { combineEpics, exhaustMapBy, ofAction, switchMapBy, type Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { RESPONSE_CODES } from '@/api/answers';
import { removeClientSummary } from '@/feature/summary/clientTotalsActions';
import { setNumberOfComments } from '@/feature/comments/actions';
import { handleWodWorkoutStatus, updateOpenedMessageThread } from '@/feature/messenger/actions';
import { updateUserProfile } from '@/feature/profile/actions';
import { EVENT_FROM } from '@/lifecycle/usageModel';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { backTo, navigateBack, navigateTo, replaceTo } from '@/navigation/actions';
import { watchTop } from '@/navigation/watchTop';
import { steer } from '@/navigation/steer';
import type { AppEpic, RootState } from '@/root/types';
import { getCurrentDate } from '@/ui/format/dateHelper';
import { workout as texts } from '@/ui/texts/tracking';
import { refreshCalendar } from '@/feature/calendar/actions';
import { tellNotAdded } from '@/feature/calendar/addToDates';
import { changeItem, deleteUnlessDone } from '@/feature/calendar/changeItem';
import { toItemFailure } from '@/feature/calendar/itemFailure';
import { downloadStill } from '@/feature/exercises/thumbnails';
import * as actions from './actions';
import { doneSince } from './doneSince';
import { whileWorkoutLoads } from './progress';
import { toTracker, trackerKey } from './routes';
import { workoutOwner } from './selectors';

const openEpic: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.openDailyWorkout),
    mergeMap(({ payload: { id, clientID, messageID, autoStart, qdUsageInfo } }) => [
      navigateTo('WorkoutTracker', toTracker(id, { clientID, messageID, autoStart, qdUsageInfo }), trackerKey(id)),
      actions.getDailyWorkout(id, messageID, clientID),
      qdUsageThrowEvent('dialog.workout.open'),
    ]),
  );

/** In place of the planned workout that was started, unless the user has left that meanwhile. */
const replaceEpic: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.replaceDailyWorkout),
    mergeMap(({ payload: { id, messageID, autoStart } }) => {
      if (!watchTop(store, 'WorkoutDef')()) return [];
      return [
        replaceTo('WorkoutTracker', toTracker(id, { messageID, autoStart }), trackerKey(id)),
        actions.getDailyWorkout(id, messageID),
      ];
    }),
  );

const loadEpic: AppEpic = (action$, store, { dailyWorkoutService }) =>
  action$.pipe(
    ofAction(actions.getDailyWorkout),
    switchMapBy(
      ({ payload }) => payload.id,
      ({ payload: { id, messageID, userID = workoutOwner(store.getState(), id), isQuiet } }) => {
        const isOnTop = watchTop(store);
        // The card of a post shows a workout that is gone as one that can be opened.
        const isForCard = watchTop(store, 'MessengerThread')();
        const load$ = defer(() => dailyWorkoutService.get(User.ownerOf(store.getState(), userID), [id])).pipe(
          mergeMap(({ code, dailyWorkouts: [workout, ...others] }): Action[] => {
            if (code === RESPONSE_CODES.notFound && (isForCard || isQuiet))
              return [actions.storeDailyWorkoutError('ENTRY_DELETED', id)];
            if (code === RESPONSE_CODES.notFound)
              return [errorItemNotFound(texts.errorNotFound, isOnTop()), refreshCalendar()];
            if (!workout) return [actions.storeDailyWorkoutError('CONNECTION_ERROR', id)];
            const { status, numberOfComments = 0, createdBy } = workout;
            const isKnown = !createdBy || User.profileById(store.getState(), createdBy.id) !== undefined;
            return [
              actions.fetchDailyWorkoutDataSuccess(
                // Without a post it has none: null, saved with it, would take it from its post.
                { dailyWorkouts: [{ ...workout, messageID }, ...others] },
                id,
              ),
              ...(status === 'scheduled' ? [] : [setNumberOfComments({ attachTo: id, numberOfComments })]),
              ...(isKnown ? [] : [updateUserProfile(createdBy.id)]),
            ];
          }),
          orFail((cause) => toItemFailure(cause, (error) => actions.storeDailyWorkoutError(error, id), isQuiet)),
        );
        return isQuiet ? load$ : whileWorkoutLoads(id, load$);
      },
    ),
  );

/** Workouts of the day, which stand in a group's thread. */
const openPosted = (state: RootState, id: number, messageID: number | undefined) =>
  actions.openDailyWorkout({
    id,
    messageID,
    autoStart: User.isClient(state),
    qdUsageInfo: { from: EVENT_FROM.GROUP_MESSAGE, wod: true },
  });

const startPostedEpic: AppEpic = (action$, store, { dailyWorkoutService }) =>
  action$.pipe(
    ofAction(actions.quickStartDailyWorkout),
    exhaustMapBy(
      ({ payload }) => payload.workoutID,
      ({ payload: { workoutID, messageID, closeForm } }) => {
        const user = User.openAccountId(store.getState());
        const open$ = defer(() => dailyWorkoutService.add(workoutID, getCurrentDate(), user, messageID)).pipe(
          map(({ dailyWorkoutIDs: [id = 0] }) =>
            closeForm ? actions.replaceDailyWorkout({ id, messageID }) : openPosted(store.getState(), id, messageID),
          ),
          orFail(tellNotAdded),
        );
        return whileWorkoutLoads(workoutID, steer(store, open$, actions.openDailyWorkout, actions.replaceDailyWorkout));
      },
    ),
  );

const leavePostedEpic: AppEpic = (action$, store, services) =>
  action$.pipe(
    ofAction(actions.quickResumeDailyWorkout, actions.discardDailyWorkoutFromWOD),
    mergeMap((action): ObservableInput<Action> => {
      if (actions.quickResumeDailyWorkout.match(action)) {
        const { dailyID, messageID } = action.payload;
        return [openPosted(store.getState(), dailyID, messageID)];
      }
      const { workoutID: id, messageID, status } = action.payload;
      const wasOnlyStarted = Boolean(messageID) && status === 'scheduled';
      const user = User.openAccountId(store.getState());
      const delete$ = changeItem(() => services.dailyWorkoutService.delete$([id], user));
      // A trainer may have entered the results meanwhile: those stay.
      const undo$ = deleteUnlessDone({ now: () => doneSince(services, user, { id }), show: () => [] }, delete$);
      return concat(
        of(actions.removePastStats(id), messageID ? backTo('MessengerThread') : navigateBack()),
        wasOnlyStarted ? undo$ : EMPTY,
        // Until it is gone, the service tells that the user is doing it, and the post would open it again.
        of(updateOpenedMessageThread(), ...(messageID ? [handleWodWorkoutStatus(messageID)] : [])),
      );
    }),
  );

const PLAYER = { type: 'none', disableGesture: true } as const;
const playerEpic: AppEpic = (action$) =>
  action$.pipe(
    ofAction(
      actions.openWorkoutInterval,
      actions.startWorkoutFromBeginning,
      actions.openWorkoutVideo,
      actions.openLiveFeedList,
    ),
    map((action) => {
      if (actions.openLiveFeedList.match(action)) return navigateTo('LiveFeedList', action.payload);
      if (actions.openWorkoutVideo.match(action))
        return navigateTo('WorkoutVideo', { ...action.payload, transition: PLAYER });
      const startOver = actions.startWorkoutFromBeginning.match(action) && { startOver: true };
      return navigateTo('WorkoutInterval', { ...action.payload, ...startOver, transition: PLAYER });
    }),
  );

const closeSummaryEpic: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.closeWorkoutSummary),
    mergeMap(() => [removeClientSummary(), actions.removeBrokenRecords(), actions.removeMilestone()]),
  );

const imageEpic: AppEpic = (action$, _store, services) =>
  action$.pipe(
    ofAction(actions.getWorkoutExerciseImage),
    mergeMap(({ payload: { exercise, size, workoutId } }) =>
      downloadStill(services, exercise, size).pipe(
        mergeMap((downloaded) => {
          const { exerciseId, path } = downloaded.payload.data;
          return [downloaded, actions.updateImageState({ workoutId, exerciseId, path })];
        }),
      ),
    ),
  );

export const openWorkoutEpics = combineEpics(
  openEpic,
  replaceEpic,
  loadEpic,
  startPostedEpic,
  leavePostedEpic,
  playerEpic,
  closeSummaryEpic,
  imageEpic,
);
