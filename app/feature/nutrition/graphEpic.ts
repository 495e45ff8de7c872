import { defer, map, mergeMap, of } from 'rxjs';
import { whileBusy } from '@/base/busy/whileBusy';
import { combineEpics, ofAction, switchMapBy } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { EVENT_ACTION } from '@/lifecycle/usageModel';
import { navigateTo } from '@/navigation/actions';
import type { AppEpic } from '@/root/types';
import * as actions from './actions';
import { busyFoodGraph, type DailyNutrition } from './model';

const openEpic: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.openNutritionGraphScreen),
    mergeMap(() => [
      navigateTo('NutritionGraph', { transition: { type: 'slideVertical' } }),
      qdUsageThrowEvent(EVENT_ACTION.PROGRESS_NUTRITION),
    ]),
  );

/** Of each client only the days that were asked for last are drawn. */
const loadEpic: AppEpic = (action$, _store, { dailyNutritionService }) =>
  action$.pipe(
    ofAction(actions.getNutritionGraphData),
    switchMapBy(
      ({ payload }) => payload.userID,
      ({ payload: { userID, startDate, endDate } }) => {
        const show = (nutrition: DailyNutrition[] | null) =>
          actions.updateNutritionList(userID, { startDate, endDate, nutrition });
        return whileBusy(
          busyFoodGraph(userID),
          defer(() => dailyNutritionService.getList$(userID, startDate, endDate)).pipe(
            map(({ data }) => show(data.nutrition ?? [])),
            orFail(() => of(show(null))),
          ),
        );
      },
    ),
  );

export const nutritionGraphEpic = combineEpics(openEpic, loadEpic);
