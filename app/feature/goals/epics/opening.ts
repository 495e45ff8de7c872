import { concat, mergeMap, of, switchMap } from 'rxjs';
import * as User from '@/base/account/selectors';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { getClientSummaryObservable } from '@/feature/summary/clientTotals';
import { removeClientSummary } from '@/feature/summary/clientTotalsActions';
import { navigateTo } from '@/navigation/actions';
import type { AppEpic } from '@/root/types';
import * as actions from '../actions';
import { toEditedGoal } from '../nutritionGoal';
import { getGoalsFromState } from '../selectors';

/** What is edited comes from below, a new goal from the side. */
const toTransition = (id: number | undefined) =>
  ({ transition: { type: id ? 'slideVertical' : 'slideHorizontal' } }) as const;

const allGoals: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.openAllGoals),
    mergeMap(({ payload: { userID = User.openAccountId(store.getState()) } }) => [
      navigateTo('AllGoals', { clientID: userID }),
    ]),
  );

const addGoal: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.openAddGoal),
    mergeMap(({ payload: { planStatus } }) => [
      navigateTo('AddGoal', { planStatus, transition: { type: 'slideVertical' } }),
    ]),
  );

const customGoal: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.openCustomGoal),
    mergeMap(({ payload: { id, userID: clientID } }) => [
      navigateTo('CustomGoal', { id, clientID, ...toTransition(id) }),
    ]),
  );

/** The editor of a weight goal offers the client's last known weight. */
const weightGoal: AppEpic = (action$, store, services) =>
  action$.pipe(
    ofAction(actions.openWeightGoal),
    switchMap(({ payload: { id, userID: clientID } }) =>
      concat(
        of(removeClientSummary(clientID), navigateTo('WeightGoal', { id, clientID, ...toTransition(id) })),
        getClientSummaryObservable(store.getState(), services, clientID),
      ),
    ),
  );

/** Nothing of a goal that was edited or shown before gets into the next one. */
const nutritionGoal: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.openNutritionGoal),
    mergeMap(({ payload: { id, userID } }) => {
      const goal = getGoalsFromState(store.getState(), userID).find((known) => known.id === id);
      return [
        actions.resetGoalNutrition(userID),
        ...(goal ? [actions.updateGoalNutrition(userID, toEditedGoal(goal))] : []),
        navigateTo('NutritionGoal', { clientID: userID, ...toTransition(id) }),
      ];
    }),
  );

export const openingEpics = combineEpics(allGoals, addGoal, customGoal, weightGoal, nutritionGoal);
