import { concat, defer, exhaustMap, from, mergeMap, of, takeUntil } from 'rxjs';
import { orFail } from '@/base/effects/orFail';
import { isConnected } from '@/base/effects/request';
import { combineEpics, ofAction } from '@/base/effects/epic';
import type { AppEpic } from '@/root/types';
import { downloadInitData } from '@/feature/loginSequence/actions';
import * as User from '@/base/account/selectors';
import * as actions from './actions';
import { getMealAndTrainingPlan } from './loadPlans';
import { getPlanToSelect, PAGE } from './model';

/** Ends the loading of the phases without a word. */
const giveUp = () => of(actions.trainingPlanIsLoading(false));

const firstLoad: AppEpic = (action$, store, { trainingPlanService }) =>
  action$.pipe(
    ofAction(downloadInitData),
    mergeMap(() => {
      const state = store.getState();
      const user = User.openAccountId(state);
      return defer(() => trainingPlanService.getAll(user)).pipe(
        mergeMap((phases) => [actions.fetchTrainingPlanDataSuccess(phases, user, User.isTrainer(state))]),
        orFail(),
      );
    }),
  );

const refresh: AppEpic = (action$, store, services) =>
  action$.pipe(
    ofAction(actions.refreshTrainingAndMealPlan),
    mergeMap(() => {
      const state = store.getState();
      const load$ = isConnected().pipe(
        mergeMap((isOnline) =>
          isOnline ? getMealAndTrainingPlan(services, state, User.openAccountId(state)) : giveUp(),
        ),
        orFail(giveUp),
      );
      return concat(of(actions.trainingPlanIsLoading(true)), load$);
    }),
  );

/** The selected phase's workouts begin anew with each load of the phases. */
const selectAfterLoad: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.fetchTrainingPlanDataSuccess),
    mergeMap(({ payload: { data, userId } }) => {
      const { plans = [] } = data;
      if (plans.length === 0) return giveUp();
      const id = getPlanToSelect(plans, store.getState().trainingPlans[userId]?.selectedPlanId)?.id ?? null;
      return from([
        actions.selectTrainingPlan(id, userId),
        actions.clearWorkoutDefData(id),
        actions.fetchTrainingPlanWorkouts(),
      ]);
    }),
  );

const loadWorkouts: AppEpic = (action$, store, { trainingPlanService }) =>
  action$.pipe(
    ofAction(actions.fetchTrainingPlanWorkouts),
    exhaustMap(() => {
      const state = store.getState();
      const user = User.openAccountId(state);
      const planId = state.trainingPlans[user]?.selectedPlanId;
      if (!planId) return giveUp();
      const loaded = state.planWorkouts[planId] ?? [];
      const page$ = defer(() => trainingPlanService.getWorkoutDefList(user, planId, loaded.length, PAGE)).pipe(
        mergeMap(({ workouts }) => [
          actions.fetchWorkoutDefDataSuccess([...loaded, ...workouts], planId, user),
          actions.trainingPlanIsLoading(false),
        ]),
        orFail(giveUp),
        takeUntil(action$.pipe(ofAction(actions.refreshTrainingAndMealPlan))),
      );
      return concat(
        of(actions.trainingPlanBottomInProgress(true)),
        page$,
        of(actions.trainingPlanBottomInProgress(false)),
      );
    }),
  );

const select: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.setCurrentTrainingPlan),
    mergeMap(({ payload: { id, userID } }) => [
      actions.selectTrainingPlan(id, userID),
      actions.fetchTrainingPlanWorkouts(),
    ]),
  );

export const trainingPlanEpics = combineEpics(firstLoad, refresh, selectAfterLoad, loadWorkouts, select);
