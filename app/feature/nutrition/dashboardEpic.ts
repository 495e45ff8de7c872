import { defer, forkJoin, map, merge, mergeMap, of, type Observable } from 'rxjs';
import { whileBusy } from '@/base/busy/whileBusy';
import { orFail } from '@/base/effects/orFail';
import { pacedBy } from '@/base/effects/pace';
import * as User from '@/base/account/selectors';
import { ofAction, type Action } from '@/base/effects/epic';
import { busyFood } from '@/feature/dashboard/model';
import type { AppEpic } from '@/root/types';
import { forShownUser } from '@/base/effects/forShownUser';
import { windowOf } from '@/feature/calendar/selectors';
import { getEarlierDate, getLaterDate } from '@/feature/calendar/window';
import * as dashboard from '@/feature/dashboard/actions';

/** The food of the days that the calendar holds, and the goal, for the dashboard. */
export const dailyNutritionEpic: AppEpic = (action$, store, { dailyNutritionService, goalService }) => {
  const load = (ask: (userID: number, startDate: string, endDate: string) => Observable<Action>) =>
    forShownUser(store, (userID) => {
      const { startDate, endDate } = windowOf(store.getState());
      return whileBusy(busyFood(userID), defer(() => ask(userID, startDate, endDate)).pipe(orFail()));
    });
  const loadDays = (userID: number, startDate: string, endDate: string) =>
    dailyNutritionService.getList$(userID, startDate, endDate).pipe(map(({ data }) => data.nutrition ?? []));
  const shownUser = () => User.openAccountId(store.getState());
  return merge(
    action$.pipe(
      ofAction(dashboard.getDailyNutritionData),
      mergeMap(() =>
        load((userID, startDate, endDate) =>
          forkJoin([
            // Without the days there is still the goal.
            loadDays(userID, startDate, endDate).pipe(orFail(() => of(null))),
            goalService.getNutrition$(userID),
          ]).pipe(
            mergeMap(([days, { data: goal }]) => [
              ...(days ? [dashboard.dashboardNutrition(days)] : []),
              dashboard.dashboardGoal(goal),
            ]),
          ),
        ),
      ),
    ),
    action$.pipe(
      ofAction(dashboard.refreshDailyNutritionUp),
      pacedBy(shownUser, () =>
        load((userID, startDate, endDate) =>
          loadDays(userID, getEarlierDate(startDate), endDate).pipe(map(dashboard.dashboardNutrition)),
        ),
      ),
    ),
    action$.pipe(
      ofAction(dashboard.refreshDailyNutritionDown),
      pacedBy(shownUser, () =>
        load((userID, startDate, endDate) =>
          loadDays(userID, startDate, getLaterDate(endDate)).pipe(map(dashboard.dashboardNutrition)),
        ),
      ),
    ),
  );
};
