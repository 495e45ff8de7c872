import { defer, mergeMap, of } from 'rxjs';
import { orFail } from '@/base/effects/orFail';
import { combineEpics, exhaustMapBy, ofAction } from '@/base/effects/epic';
import { EVENT_FROM } from '@/lifecycle/usageModel';
import type { AppEpic } from '@/root/types';
import { getCurrentDate } from '@/ui/format/dateHelper';
import { dialogs } from '@/ui/texts/dialogs';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { refreshCalendar } from '@/feature/calendar/actions';
import { addToDates, tellNotAdded } from '@/feature/calendar/addToDates';
import { InfoBlock } from '@/ui/components/overlay/infoBlock';
import * as User from '@/base/account/selectors';
import { steer } from '@/navigation/steer';
import { openTab } from '@/navigation/tabs/actions';
import { addDailyWorkout, addDailyWorkouts, openDailyWorkout, replaceDailyWorkout } from './actions';
import { workoutChangeEpics } from './changeEpics';
import { openWorkoutEpics } from './openEpics';
import { pastStatsEpics } from './pastStatsEpic';
import { whileWorkoutLoads } from './progress';
import { saveWorkoutEpics } from './saveEpics';

const { errorAdd, errorNoConnection } = dialogs;

const addOne: AppEpic = (action$, store, { dailyWorkoutService }) =>
  action$.pipe(
    ofAction(addDailyWorkout),
    exhaustMapBy(
      ({ payload }) => payload.workoutID,
      ({ payload: { workoutID, date, closeForm } }) => {
        const clientID = User.openAccountId(store.getState());
        const open$ = defer(() => dailyWorkoutService.add(workoutID, date, clientID)).pipe(
          mergeMap(({ dailyWorkoutIDs: [id] }) => [
            refreshCalendar(),
            ...(id === undefined
              ? []
              : closeForm
                ? [replaceDailyWorkout({ id }), openTab('Calendar')]
                : [openDailyWorkout({ id, clientID, qdUsageInfo: { from: EVENT_FROM.CALENDAR } })]),
          ]),
          orFail(tellNotAdded),
        );
        return whileWorkoutLoads(workoutID, steer(store, open$, openDailyWorkout, replaceDailyWorkout, openTab));
      },
    ),
  );

const addSeveral: AppEpic = (action$, store, { dailyWorkoutService }) =>
  action$.pipe(
    ofAction(addDailyWorkouts),
    checkConnectionBefore(({ payload: { workoutID, dates } }) => {
      const [date] = dates;
      if (dates.length === 1 && date === getCurrentDate()) return of(addDailyWorkout(workoutID, date));
      const user = User.openAccountId(store.getState());
      const add = (day: string) => dailyWorkoutService.add(workoutID, day, user);
      return addToDates(user, dates, add, dates.length > 1 ? InfoBlock.showAddedBlock : undefined);
    }, `${errorAdd}. ${errorNoConnection}`),
  );

export const dailyWorkoutEpics = combineEpics(
  addOne,
  addSeveral,
  workoutChangeEpics,
  openWorkoutEpics,
  saveWorkoutEpics,
  pastStatsEpics,
);
