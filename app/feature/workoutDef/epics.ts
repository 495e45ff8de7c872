import { concat, defer, mergeMap, of } from 'rxjs';
import { showInfo } from '@/base/alerts/actions';
import * as User from '@/base/account/selectors';
import { whileBusy } from '@/base/busy/whileBusy';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { toEntryError } from '@/base/effects/entryErrors';
import { combineEpics, ofAction, switchMapBy, type Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { refreshCalendar } from '@/feature/calendar/actions';
import { addToDates } from '@/feature/calendar/addToDates';
import { getDailyWorkoutList, refreshTrainingAndMealPlan } from '@/feature/trainingPlans/actions';
import { busyDays } from '@/feature/trainingPlans/model';
import { ScheduledDates } from '@/feature/trainingPlans/scheduledDates';
import { whileWorkoutLoads } from '@/feature/workout/progress';
import { navigateBack, navigateTo } from '@/navigation/actions';
import { watchTop } from '@/navigation/watchTop';
import type { AppEpic } from '@/root/types';
import { InfoBlock } from '@/ui/components/overlay/infoBlock';
import { dialogs } from '@/ui/texts/dialogs';
import { workout as texts } from '@/ui/texts/tracking';
import * as actions from './actions';
import { changeWorkoutDefEpic } from './changeEpics';

// Workouts of the plan: looked at, scheduled, deleted.

const openEpic: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.openWorkoutDef),
    mergeMap(({ payload }) => {
      const { id, planId, mode, messageID, qdUsageInfo = {} } = payload;
      const transition = { type: 'slideVertical' } as const;
      return [
        navigateTo('WorkoutDef', { workoutId: id, planId, mode, messageID, qdUsageInfo, transition }),
        actions.getWorkoutDef({ id, planId }),
      ];
    }),
  );

const loadEpic: AppEpic = (action$, store, { workoutDefService }) =>
  action$.pipe(
    ofAction(actions.getWorkoutDef),
    switchMapBy(
      ({ payload }) => payload.id,
      ({ payload: { id, planId } }) =>
        whileWorkoutLoads(
          id,
          defer(() => workoutDefService.get(User.openAccountId(store.getState()), [id])).pipe(
            mergeMap((answer): Action[] => [
              actions.fetchDefDataSuccess(answer, id, planId),
              ...(planId ? [getDailyWorkoutList(planId, id)] : []),
            ]),
            orFail((error) => of(actions.storeWorkoutDefError(toEntryError(error), id))),
          ),
        ),
    ),
  );

const deleteEpic: AppEpic = (action$, store, { workoutDefService }) =>
  action$.pipe(
    ofAction(actions.deleteWorkoutDef),
    mergeMap(({ payload: { id } }) => {
      const isOnTop = watchTop(store, 'WorkoutDef');
      return whileWorkoutLoads(
        id,
        defer(() => workoutDefService.delete$(id)).pipe(
          mergeMap(() => [...(isOnTop() ? [navigateBack()] : []), refreshTrainingAndMealPlan(), refreshCalendar()]),
          orFail(() => of(showInfo(texts.errorDelete))),
        ),
      );
    }),
  );

/** The picked days become the whole schedule of a workout; days that the user may not change stay. */
const scheduleEpic: AppEpic = (action$, store, { dailyWorkoutService, trainingPlanService }) =>
  action$.pipe(
    ofAction(actions.scheduleDailyWorkouts),
    checkConnectionBefore(({ payload: { workoutID, dates, userID, planId, addMode = false } }) => {
      const state = store.getState();
      const { enabledDates } = ScheduledDates.getScheduledDates(state, planId, workoutID);
      const added = ScheduledDates.getAddedDates(enabledDates, dates);
      const removed = addMode ? [] : ScheduledDates.getRemovedDates(enabledDates, dates);
      // Asked anew: who has done the workout since its days were loaded keeps the results.
      const remove$ = trainingPlanService.getDailyWorkoutList$(userID, workoutID).pipe(
        mergeMap(({ data }) => {
          const ids = ScheduledDates.getIdsToRemove(data.dailyWorkouts, removed);
          return ids.length > 0 ? dailyWorkoutService.delete$(ids, userID) : of(null);
        }),
      );
      const confirm = addMode ? InfoBlock.showAddedBlock : InfoBlock.showDoneBlock;
      const save$ = concat(
        (removed.length > 0 ? remove$ : of(null)).pipe(
          mergeMap(() =>
            addToDates(userID, added, (date) => dailyWorkoutService.add(workoutID, date, userID), confirm),
          ),
          orFail(() => of(showInfo('', dialogs.errorSave))),
        ),
        of(getDailyWorkoutList(planId, workoutID)),
      );
      return whileBusy(busyDays(workoutID), save$);
    }),
  );

export const workoutDefEpics = combineEpics(openEpic, loadEpic, deleteEpic, scheduleEpic, changeWorkoutDefEpic);
