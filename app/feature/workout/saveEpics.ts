import { concat, defer, EMPTY, filter, from, map, mergeMap, of, takeUntil, type Observable } from 'rxjs';
import type { DailyWorkout, WorkoutStatus } from '@/api/workoutRecord';
import * as User from '@/base/account/selectors';
import { showInfo } from '@/base/alerts/actions';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { toEntryError } from '@/base/effects/entryErrors';
import { combineEpics, exhaustMapBy, ofAction, type Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { refreshCalendar } from '@/feature/calendar/actions';
import { commentClear, setNumberOfComments } from '@/feature/comments/actions';
import { commentsForWorkout } from '@/feature/comments/selectors';
import { handleWodWorkoutStatus, updateOpenedMessageThread } from '@/feature/messenger/actions';
import { showSummaryWorkout } from '@/feature/summary/actions';
import { getClientSummaryObservable } from '@/feature/summary/clientTotals';
import { showSummary } from '@/feature/summary/kinds';
import { backTo, navigateBack, navigateTo, replaceWith, restoreTo } from '@/navigation/actions';
import type { NavState, RouteName } from '@/navigation/model';
import type { AppEpic } from '@/root/types';
import { dialogs } from '@/ui/texts/dialogs';
import * as actions from './actions';
import { doneSince } from './doneSince';
import { joinResults } from './editing';
import { needsRating } from './rating';
import { whileWorkoutLoads } from './progress';
import { trackerKey } from './routes';
import { saveOfDay } from './saveOfDay';
import { workoutOwner } from './selectors';

const OFFLINE = `${dialogs.errorSave}. ${dialogs.errorNoConnection}`;

interface Save {
  workouts: DailyWorkout[];
  status: WorkoutStatus;
  intervalProgress: number | null | undefined;
  comments?: DailyWorkout['comments'];
}

/** A first completion asks how hard it was, and is saved once that is said. */
const rateEpic: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.saveDailyWorkoutWithRpe),
    filter(({ payload }) => needsRating(store.getState().rpe, payload)),
    checkConnectionBefore(({ payload }) => {
      const attachTo = payload.data.dailyWorkouts[0]?.id ?? 0;
      return of(actions.rpeOpen({ attachTo, data: { ...payload, commentType: 'dailyWorkout' } }));
    }, OFFLINE),
  );

const ratingEpic: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.rpeOpen, actions.rpeDone, actions.rpeCancel),
    mergeMap((action): Action[] => {
      if (actions.rpeDone.match(action)) return [actions.rpeIsSaved(action.payload)];
      if (actions.rpeOpen.match(action))
        return [navigateTo('RPE', { ...action.payload, transition: { type: 'slideHorizontal' } })];
      return [navigateBack()];
    }),
  );

const saveEpic: AppEpic = (action$, store, services) => {
  const { dailyWorkoutService } = services;
  const save = ({ workouts, status, intervalProgress, comments }: Save): Observable<Action> => {
    const [tracked, ...others] = workouts;
    if (!tracked) return of();
    const { original, ...workout } = tracked;
    const { id, messageID } = workout;
    const userID = User.ownerOf(store.getState(), workout.userID);
    // Corrections that were begun in an earlier version have no original, and are saved as they are.
    const mayJoin = workout.status === 'scheduled' || original !== undefined;
    return whileWorkoutLoads(
      id,
      (mayJoin ? doneSince(services, userID, workout) : of(undefined)).pipe(
        mergeMap((done) => {
          const { exercises, ...rest } = done ? joinResults(workout, original, done) : workout;
          const sent = {
            ...rest,
            status,
            intervalProgress: intervalProgress ?? null,
            ...(comments && { comments }),
            exercises: exercises.length > 0 ? exercises : null,
          };
          return saveOfDay(sent, (first) => dailyWorkoutService.save({ dailyWorkouts: [first, ...others] }));
        }),
        mergeMap(({ dailyWorkoutIDs: [newId = id], brokenRecords, milestoneWorkout }) => {
          const end = [
            // What was said before is with the service now.
            ...(comments ? [commentClear({ attachTo: id })] : []),
            actions.workoutEndEdit(newId),
            actions.workoutEndEdit(id),
          ];
          const update = actions.updateWorkout(newId, id);
          if (!showSummary(workout.status, status, brokenRecords)) return of(...end, update);
          return concat(
            of(
              ...end,
              actions.workoutMilestone(milestoneWorkout),
              brokenRecords?.length ? actions.workoutBrokenRecords(brokenRecords) : actions.removeBrokenRecords(),
            ),
            getClientSummaryObservable(store.getState(), services, userID, [showSummaryWorkout(userID)]),
            of(update, ...(messageID ? [handleWodWorkoutStatus(messageID)] : []), updateOpenedMessageThread()),
          );
        }),
        // What was typed stays in the tracked copy.
        orFail(() => of(showInfo('', dialogs.errorSave))),
      ),
    );
  };
  return action$.pipe(
    ofAction(actions.saveDailyWorkoutWithRpe, actions.rpeIsSaved),
    filter((action) => actions.rpeIsSaved.match(action) || !needsRating(store.getState().rpe, action.payload)),
    map((action): Save => {
      if (!actions.rpeIsSaved.match(action)) {
        const { data, status, intervalProgress } = action.payload;
        return { workouts: data.dailyWorkouts, status, intervalProgress };
      }
      const { attachTo, value: rpe, comment, data } = action.payload;
      const comments = [...commentsForWorkout(store.getState(), attachTo), { rpe, comment }];
      return {
        workouts: data.data.dailyWorkouts,
        status: data.status,
        intervalProgress: data.intervalProgress,
        comments,
      };
    }),
    // A second touch must not save, and rate, once more.
    exhaustMapBy(
      ({ workouts }) => workouts[0]?.id,
      (wanted) => of(wanted).pipe(checkConnectionBefore(save, OFFLINE)),
    ),
  );
};

/** They lead to the save of the tracker below them, and close with it. */
const FOR_SAVE: RouteName[] = ['RPE', 'WorkoutInterval', 'WorkoutVideo'];

function closeAbove(nav: NavState, tracker: number): Action[] {
  const later = nav.routes.findIndex(({ routeName }, i) => i > tracker && !FOR_SAVE.includes(routeName));
  if (later < 0) return [backTo('WorkoutTracker')];
  if (later === tracker + 1) return [];
  const routes = nav.routes.filter((_, i) => i <= tracker || i >= later);
  return [restoreTo({ ...nav, routes, index: routes.length - 1 })];
}

/**
 * Shows a workout that was changed in the tracker from which it was, unless that has closed meanwhile. What stood above it
 * for the change closes, what was opened later stays.
 */
const updateEpic: AppEpic = (action$, store, { dailyWorkoutService }) =>
  action$.pipe(
    ofAction(actions.updateWorkout),
    mergeMap(({ payload: { id, previousId } }) => {
      const state = store.getState();
      const messageID = state.workout.data[previousId]?.[0]?.messageID;
      const back$ = defer(() => {
        const { nav } = store.getState();
        // A notification can have opened it once more above the first one.
        const trackers = nav.routes.flatMap((route, replaceIndex) => {
          const { routeName, params } = route;
          if (routeName !== 'WorkoutTracker' || params?.workoutId !== previousId) return [];
          return [{ ...route, key: trackerKey(id), params: { ...params, workoutId: id }, replaceIndex }];
        });
        const saved = trackers.at(-1);
        if (!saved) return EMPTY;
        return from([...closeAbove(nav, saved.replaceIndex), ...(id === previousId ? [] : trackers.map(replaceWith))]);
      });
      const update$ = concat(
        defer(() => dailyWorkoutService.get(workoutOwner(state, previousId), [id])).pipe(
          mergeMap(({ dailyWorkouts: [workout, ...others] }): Action[] => {
            if (!workout) return [actions.storeDailyWorkoutError('ENTRY_DELETED', id)];
            const { status, numberOfComments = 0 } = workout;
            return [
              actions.fetchDailyWorkoutDataSuccess({ dailyWorkouts: [{ ...workout, messageID }, ...others] }, id),
              ...(status === 'scheduled' ? [] : [setNumberOfComments({ attachTo: id, numberOfComments })]),
            ];
          }),
          // The change itself is made: the tracker offers to load it again.
          orFail((error) => of(actions.storeDailyWorkoutError(toEntryError(error), id))),
          // Who has opened it once more meanwhile neither waits nor fails with this one.
          takeUntil(
            action$.pipe(
              ofAction(actions.getDailyWorkout),
              filter(({ payload }) => payload.id === id),
            ),
          ),
        ),
        of(refreshCalendar()),
        back$,
      );
      return whileWorkoutLoads(previousId, whileWorkoutLoads(id, update$));
    }),
  );

export const rpeEpics = ratingEpic;
export const saveWorkoutEpics = combineEpics(rateEpic, saveEpic, updateEpic);
