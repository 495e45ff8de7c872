import { concat, defer, forkJoin, mergeMap, of, type Observable } from 'rxjs';
import * as User from '@/base/account/selectors';
import { showInfo } from '@/base/alerts/actions';
import { whileBusy } from '@/base/busy/whileBusy';
import { combineEpics, ofAction, switchMapBy, type Action, type StateReader } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { isConnected } from '@/base/effects/request';
import { setNumberOfComments } from '@/feature/comments/actions';
import { fetchMealPlanDataSuccess } from '@/feature/mealPlans/actions';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { EVENT_ACTION } from '@/lifecycle/usageModel';
import { navigateTo } from '@/navigation/actions';
import type { AppEpic, RootState, ServiceRegistry } from '@/root/types';
import { meals as texts } from '@/ui/texts/nutrition';
import { fetchDailyNutritionDataSuccess, openNullNutrition, openNutrition } from './actions';
import { prepNullNutritionData } from './day';
import { busyFood } from './model';

interface Opening {
  date?: string | undefined;
  id?: number | undefined;
  openVertical?: boolean | undefined;
}

const open = ({ date, id, openVertical = false }: Opening, clientID: number, load$: Observable<Action>) =>
  concat(
    of(
      navigateTo('Meals', {
        date,
        id,
        clientID,
        transition: { type: openVertical ? 'slideVertical' : 'slideHorizontal' },
      }),
      qdUsageThrowEvent(EVENT_ACTION.DIALOG_MEALS_OPEN),
    ),
    whileBusy(busyFood(clientID, { date, id }), load$.pipe(orFail())),
  );

/** A day without food shows the goal alone, and where food would come from. */
const loadEmptyDay = (
  store: StateReader<RootState>,
  { goalService }: Pick<ServiceRegistry, 'goalService'>,
  client: number,
  date: string,
) =>
  defer(() => goalService.getNutrition$(client)).pipe(
    mergeMap(({ data: goal }) => {
      const state = store.getState();
      const preference =
        client === User.openAccountId(state) ? User.settings(state).nutritionTrackingPerference : undefined;
      return [fetchDailyNutritionDataSuccess(client, prepNullNutritionData(goal, date, preference))];
    }),
  );

const loadDay = (
  store: StateReader<RootState>,
  services: ServiceRegistry,
  client: number,
  { id, date = '' }: Opening,
): Observable<Action> =>
  forkJoin([
    services.mealPlanService.get$(client),
    id ? services.dailyNutritionService.getById$(id) : services.dailyNutritionService.get$(client, date),
  ]).pipe(
    mergeMap(([mealPlan, { nutrition }]) => {
      const meals = of(fetchMealPlanDataSuccess(mealPlan, client));
      // A day without food has no id yet.
      if (!nutrition?.id && !nutrition?.calories)
        return date ? concat(meals, loadEmptyDay(store, services, client, date)) : meals;
      const { id: attachTo, numberOfComments = 0 } = nutrition;
      return concat(
        meals,
        of(
          fetchDailyNutritionDataSuccess(client, nutrition),
          ...(attachTo ? [setNumberOfComments({ commentType: 'dailyNutrition', attachTo, numberOfComments })] : []),
        ),
      );
    }),
  );

const openEpic: AppEpic = (action$, store, services) =>
  action$.pipe(
    ofAction(openNutrition),
    switchMapBy(
      ({ payload }) => busyFood(User.ownerOf(store.getState(), payload.userID), payload),
      ({ payload }) => {
        const client = User.ownerOf(store.getState(), payload.userID);
        const load$ = isConnected().pipe(
          mergeMap((isOnline) =>
            isOnline
              ? loadDay(store, services, client, payload)
              : of(showInfo(texts.errorConnectionTitle, texts.errorConnectionText)),
          ),
        );
        return open(payload, client, load$);
      },
    ),
  );

const openNullEpic: AppEpic = (action$, store, services) =>
  action$.pipe(
    ofAction(openNullNutrition),
    mergeMap(({ payload }) => {
      const client = User.openAccountId(store.getState());
      return open(payload, client, loadEmptyDay(store, services, client, payload.date));
    }),
  );

export const dayEpic = combineEpics(openEpic, openNullEpic);
