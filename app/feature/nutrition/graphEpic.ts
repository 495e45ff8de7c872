import { concat, defer, mergeMap, of, switchMap } from 'rxjs';
import * as User from '@/base/account/selectors';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { whileBusy } from '@/base/effects/whileBusy';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { EVENT_ACTION } from '@/lifecycle/usageModel';
import { navigateTo } from '@/navigation/actions';
import type { AppEpic } from '@/root/types';
import * as actions from './actions';
import { getCurrentStartEnd } from './windows';

const openEpic: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.openNutritionGraphScreen),
    mergeMap((): Action[] => {
      const { startDate, endDate } = getCurrentStartEnd();
      return [
        navigateTo('NutritionGraph', { transition: { type: 'slideVertical' } }),
        actions.getNutritionGraphData(startDate, endDate),
        qdUsageThrowEvent(EVENT_ACTION.PROGRESS_NUTRITION),
      ];
    }),
  );

const BUSY = [actions.nutritionShowActivityIndicator(true), actions.nutritionShowActivityIndicator(false)] as const;

/** Only the days that were asked for last are drawn. */
const loadEpic: AppEpic = (action$, store, { dailyNutritionService }) =>
  action$.pipe(
    ofAction(actions.getNutritionGraphData),
    switchMap(({ payload: { startDate, endDate } }) =>
      whileBusy(store, BUSY, () =>
        concat(
          defer(() => dailyNutritionService.getList$(User.getClientContext(store.getState()), startDate, endDate)).pipe(
            mergeMap(({ data }): Action[] => [actions.updateNutritionList(data.nutrition)]),
            orFail(() => of(actions.updateNutritionError())),
          ),
          of(actions.updateNutritionDate(startDate, endDate)),
        ),
      ),
    ),
  );

export const nutritionGraphEpic = combineEpics(openEpic, loadEpic);
