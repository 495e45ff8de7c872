import { concat, defer, forkJoin, mergeMap, of, type Observable } from 'rxjs';
import * as User from '@/base/account/selectors';
import { showInfo } from '@/base/alerts/actions';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { isConnected } from '@/base/effects/request';
import { whileBusy } from '@/base/effects/whileBusy';
import { setNumberOfComments } from '@/feature/comments/actions';
import { fetchMealPlanDataSuccess, showMealPlanProgress } from '@/feature/mealPlans/actions';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { EVENT_ACTION } from '@/lifecycle/usageModel';
import { navigateTo } from '@/navigation/actions';
import type { AppEpic, RootState } from '@/root/types';
import { meals as texts } from '@/ui/texts/nutrition';
import { fetchDailyNutritionDataSuccess, openNullNutrition, openNutrition } from './actions';
import { prepNullNutritionData } from './day';

const BUSY = [showMealPlanProgress(true), showMealPlanProgress(false)] as const;

interface Opening {
  date?: string | undefined;
  id?: number | undefined;
  openVertical?: boolean | undefined;
}

/** Whose day it is. A link may name anybody, but a client only sees their own. */
const clientOf = (state: RootState, userID?: number) =>
  (User.isTrainer(state) && userID) || User.getClientContext(state);

const open = ({ date, id, openVertical = false }: Opening, clientID: number): Observable<Action> =>
  of(
    navigateTo('Meals', {
      date,
      id,
      clientID,
      transition: { type: openVertical ? 'slideVertical' : 'slideHorizontal' },
    }),
    qdUsageThrowEvent(EVENT_ACTION.DIALOG_MEALS_OPEN),
  );

const openEpic: AppEpic = (action$, store, { dailyNutritionService, mealPlanService }) =>
  action$.pipe(
    ofAction(openNutrition),
    mergeMap(({ payload }) => {
      const { id, date = '' } = payload;
      const client = clientOf(store.getState(), payload.userID);
      const load = () =>
        forkJoin([
          mealPlanService.get$(client),
          id ? dailyNutritionService.getById$(id) : dailyNutritionService.get$(client, date),
        ]).pipe(
          mergeMap(([mealPlan, { nutrition }]): Action[] => [
            fetchMealPlanDataSuccess(mealPlan, client),
            ...(nutrition ? [fetchDailyNutritionDataSuccess(client, nutrition)] : []),
            ...(nutrition?.id
              ? [setNumberOfComments({ attachTo: nutrition.id, numberOfComments: nutrition.numberOfComments ?? 0 })]
              : []),
          ]),
        );
      const loadOnline = isConnected().pipe(
        mergeMap((isOnline) =>
          isOnline ? load() : of(showInfo(texts.errorConnectionTitle, texts.errorConnectionText)),
        ),
      );
      return concat(
        open(payload, client),
        whileBusy(store, BUSY, () => loadOnline),
      );
    }),
  );

/** A day without food shows the goal alone. */
const openNullEpic: AppEpic = (action$, store, { goalService }) =>
  action$.pipe(
    ofAction(openNullNutrition),
    mergeMap(({ payload }) => {
      const { date } = payload;
      const state = store.getState();
      const client = clientOf(state);
      const preference = User.settings(state).nutritionTrackingPerference;
      const load = defer(() => goalService.getNutrition$(client)).pipe(
        mergeMap(({ data: goal }) => [
          fetchDailyNutritionDataSuccess(client, prepNullNutritionData(goal, date, preference)),
        ]),
      );
      return concat(
        open(payload, client),
        whileBusy(store, BUSY, () => load),
      );
    }),
  );

export const dayEpic = combineEpics(openEpic, openNullEpic);
