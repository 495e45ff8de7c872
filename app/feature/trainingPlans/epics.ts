import {
  concat,
  concatMap,
  defer,
  EMPTY,
  exhaustMap,
  filter,
  from,
  map,
  mergeMap,
  of,
  startWith,
  takeUntil,
  type Observable,
} from 'rxjs';
import { appendPage } from '@/base/effects/appendPage';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { orFail } from '@/base/effects/orFail';
import { isConnected } from '@/base/effects/request';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import type { AppEpic, RootState } from '@/root/types';
import { getExercisesImages } from '@/feature/exercises/imageActions';
import { downloadInitData } from '@/feature/loginSequence/actions';
import { buildQueueForDownload } from '@/feature/exercises/thumbnails';
import * as User from '@/base/account/selectors';
import * as actions from './actions';
import { changePlanEpics } from './changeEpics';
import { getMealAndTrainingPlan } from './loadPlans';
import { getPlanToSelect, PAGE } from './model';

/** What is there stays as it is. */
const giveUp = (part: 'plans' | 'workouts') =>
  from([actions.trainingPlanLoadFailed(part), actions.trainingPlanIsLoading(false)]);

const firstLoad: AppEpic = (action$, store, { trainingPlanService }) =>
  action$.pipe(
    ofAction(downloadInitData),
    mergeMap(() => {
      const state = store.getState();
      const user = User.openAccountId(state);
      return defer(() => trainingPlanService.getAll(user)).pipe(
        mergeMap((phases) => [actions.fetchTrainingPlanDataSuccess(phases, user, User.isTrainer(state))]),
        orFail(() => of(actions.trainingPlanLoadFailed('plans'))),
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
          isOnline ? getMealAndTrainingPlan(services, state, User.openAccountId(state)) : giveUp('plans'),
        ),
        orFail(() => giveUp('plans')),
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
      if (plans.length === 0) return of(actions.trainingPlanIsLoading(false));
      const id = getPlanToSelect(plans, store.getState().trainingPlans[userId]?.selectedPlanId)?.id ?? null;
      return from([
        actions.selectTrainingPlan(id, userId),
        actions.clearWorkoutDefData(id),
        actions.fetchTrainingPlanWorkouts(),
      ]);
    }),
  );

/** One page at a time. Whoever chooses another phase meanwhile gets that one's page next. */
const loadWorkouts: AppEpic = (action$, store, { trainingPlanService }) => {
  const getShown = () => {
    const state = store.getState();
    const user = User.openAccountId(state);
    return { user, planId: state.trainingPlans[user]?.selectedPlanId };
  };
  const loadPage = (): Observable<Action> =>
    defer(() => {
      const { user, planId } = getShown();
      if (!planId) return of(actions.trainingPlanIsLoading(false));
      const { planWorkouts, exerciseImageDownloaded } = store.getState();
      const loaded = planWorkouts[planId] ?? [];
      const page$ = defer(() => trainingPlanService.getWorkoutDefList(user, planId, loaded.length, PAGE)).pipe(
        mergeMap(({ workouts }) => {
          const all = appendPage(loaded, workouts);
          return [
            actions.fetchWorkoutDefDataSuccess(all, planId, user),
            getExercisesImages(buildQueueForDownload(all, exerciseImageDownloaded.exercises)),
            actions.trainingPlanIsLoading(false),
          ];
        }),
        orFail(() => giveUp('workouts')),
      );
      const next$ = defer(() => {
        const shown = getShown();
        return shown.user === user && shown.planId === planId ? EMPTY : loadPage();
      });
      return concat(of(actions.trainingPlanBottomInProgress(true)), page$, next$);
    });
  return action$.pipe(
    ofAction(actions.fetchTrainingPlanWorkouts),
    exhaustMap(() =>
      concat(
        loadPage().pipe(takeUntil(action$.pipe(ofAction(actions.refreshTrainingAndMealPlan)))),
        of(actions.trainingPlanBottomInProgress(false)),
      ),
    ),
  );
};

const select: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.setCurrentTrainingPlan),
    mergeMap(({ payload: { id, userID } }) => [
      actions.selectTrainingPlan(id, userID),
      actions.fetchTrainingPlanWorkouts(),
    ]),
  );

const loadFirstPages: AppEpic = (action$, store, { trainingPlanService }) =>
  action$.pipe(
    ofAction(actions.getWorkoutDefDataInQueue),
    checkConnectionBefore(({ payload: { plans } }) => {
      const user = User.openAccountId(store.getState());
      const pages$ = from(plans).pipe(
        concatMap(({ id }) =>
          defer(() => trainingPlanService.getWorkoutDefList(user, id, 0, PAGE)).pipe(
            map(({ workouts }) => actions.fetchWorkoutDefDataSuccess(workouts, id, user)),
            orFail(),
          ),
        ),
      );
      const select$ = defer(() => {
        const { plans: all = [], selectedPlanId } = store.getState().trainingPlans[user] ?? {};
        return of(actions.selectTrainingPlan(getPlanToSelect(all, selectedPlanId)?.id ?? null, user));
      });
      return concat(plans.length > 0 ? concat(pages$, select$) : EMPTY, of(actions.trainingPlanIsLoading(false)));
    }),
  );

/** The days are those of one workout at a time: what comes late for another one must not replace them. */
const isOpen = ({ nav }: RootState, id: number) =>
  nav.routes.some(({ routeName, params }) => routeName === 'WorkoutDef' && params?.workoutId === id);

const loadDays: AppEpic = (action$, store, { trainingPlanService }) =>
  action$.pipe(
    ofAction(actions.getDailyWorkoutList),
    filter(({ payload }) => isOpen(store.getState(), payload.workoutID)),
    mergeMap(({ payload: { planID, workoutID } }) => {
      const userID = User.openAccountId(store.getState());
      return trainingPlanService.getDailyWorkoutList$(userID, workoutID).pipe(
        map(({ data }) => actions.storeDailyWorkoutList({ data, userID, planID, workoutID })),
        orFail(() => of(actions.scheduledWorkoutsLoading(false))),
        filter(() => isOpen(store.getState(), workoutID)),
        // Until they are here, nobody may pick days: those not seen would count as taken away.
        startWith(actions.scheduledWorkoutsLoading(true)),
      );
    }),
  );

export const trainingPlanEpics = combineEpics(
  firstLoad,
  refresh,
  selectAfterLoad,
  loadWorkouts,
  select,
  loadFirstPages,
  loadDays,
  changePlanEpics,
);
