import { concat, concatMap, defer, EMPTY, filter, from, map, mergeMap, of } from 'rxjs';
import { showInfo } from '@/base/alerts/actions';
import { whileBusy } from '@/base/busy/whileBusy';
import { appendPage } from '@/base/effects/appendPage';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { orFail } from '@/base/effects/orFail';
import { isConnected } from '@/base/effects/request';
import { forShownUser } from '@/base/effects/forShownUser';
import { loadPages } from '@/base/pagedList/loadPages';
import { combineEpics, ofAction, switchMapBy } from '@/base/effects/epic';
import type { AppEpic, RootState } from '@/root/types';
import { dialogs } from '@/ui/texts/dialogs';
import { getExercisesImages } from '@/feature/exercises/imageActions';
import { downloadInitData } from '@/feature/loginSequence/actions';
import { buildQueueForDownload } from '@/feature/exercises/thumbnails';
import * as User from '@/base/account/selectors';
import * as actions from './actions';
import { changePlanEpics } from './changeEpics';
import { getMealAndTrainingPlan } from './loadPlans';
import { busyDays, getPlanToSelect, loadingPlans, PAGE, workoutsOfPhase } from './model';

const firstLoad: AppEpic = (action$, store, { trainingPlanService }) =>
  action$.pipe(
    ofAction(downloadInitData),
    mergeMap(() => {
      const state = store.getState();
      const user = User.openAccountId(state);
      return defer(() => trainingPlanService.getAll(user)).pipe(
        mergeMap((phases) => [actions.fetchTrainingPlanDataSuccess(phases, user, User.isTrainer(state))]),
        orFail(() => of(actions.trainingPlanLoadFailed(user))),
      );
    }),
  );

/** What is there stays when it fails. */
const refresh: AppEpic = (action$, store, services) =>
  action$.pipe(
    ofAction(actions.refreshTrainingAndMealPlan),
    switchMapBy(
      () => User.openAccountId(store.getState()),
      () => {
        const id = User.openAccountId(store.getState());
        const plans$ = forShownUser(store, () => {
          const failed = actions.trainingPlanLoadFailed(id);
          return isConnected().pipe(
            mergeMap((isOnline) => (isOnline ? getMealAndTrainingPlan(services, store.getState(), id) : of(failed))),
            orFail(() => of(failed)),
          );
        });
        return whileBusy(loadingPlans(id), plans$);
      },
    ),
  );

/** The selected phase's workouts begin anew with each load of the phases. */
const selectAfterLoad: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.fetchTrainingPlanDataSuccess),
    mergeMap(({ payload: { data, userId } }) => {
      const { plans = [] } = data;
      if (plans.length === 0) return [];
      const id = getPlanToSelect(plans, store.getState().trainingPlans[userId]?.selectedPlanId)?.id ?? null;
      return [actions.selectTrainingPlan(id, userId), actions.fetchTrainingPlanWorkouts(true)];
    }),
  );

/** The next page of a phase. Anew it is as long as what it replaces: a list keeps its place. */
const loadWorkouts = loadPages({
  on: [actions.fetchTrainingPlanWorkouts],
  stopOn: [actions.refreshTrainingAndMealPlan],
  // The menu of another phase ends nothing that the selected one waits for.
  listOf: ({ payload }) => payload.planId,
  wish: ({ payload }, state) => {
    const { isAnew, planId = state.trainingPlans[User.openAccountId(state)]?.selectedPlanId } = payload;
    if (!planId) return null;
    const loaded = state.planWorkouts[planId]?.length ?? 0;
    return { query: planId, start: isAnew ? 0 : loaded, count: isAnew ? Math.max(loaded, PAGE) : PAGE };
  },
  name: ({ query }) => workoutsOfPhase(query),
  ask: ({ query, start, count }, { trainingPlanService }, state) =>
    trainingPlanService.getWorkoutDefList(User.openAccountId(state), query, start, count),
  arrived: ({ workouts }, { query, start }, state) => {
    const all = start === 0 ? workouts : appendPage(state.planWorkouts[query] ?? [], workouts);
    return [
      actions.fetchWorkoutDefDataSuccess(all, query, User.openAccountId(state)),
      getExercisesImages(buildQueueForDownload(all, state.exerciseImageDownloaded.exercises)),
    ];
  },
});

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
      const all$ = forShownUser(store, () => {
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
        return plans.length > 0 ? concat(pages$, select$) : EMPTY;
      });
      return whileBusy(loadingPlans(user), all$);
    }),
  );

/** The days are kept as long as somebody looks at the workout. */
const isOpen = ({ nav }: RootState, id: number) =>
  nav.routes.some(({ routeName, params }) => routeName === 'WorkoutDef' && params?.workoutId === id);

const loadDays: AppEpic = (action$, store, { trainingPlanService }) =>
  action$.pipe(
    ofAction(actions.getDailyWorkoutList),
    filter(({ payload }) => isOpen(store.getState(), payload.workoutID)),
    switchMapBy(
      ({ payload }) => payload.workoutID,
      ({ payload: { planID, workoutID } }) => {
        const userID = User.openAccountId(store.getState());
        // Until they are here, nobody may pick days: those not seen would count as taken away.
        return whileBusy(
          busyDays(workoutID),
          trainingPlanService.getDailyWorkoutList$(userID, workoutID).pipe(
            filter(() => isOpen(store.getState(), workoutID)),
            map(({ data }) => actions.storeDailyWorkoutList({ data, userID, planID, workoutID })),
            orFail(() =>
              isOpen(store.getState(), workoutID)
                ? [actions.removeDailyWokroutList(workoutID), showInfo('', dialogs.errorRetrieve)]
                : [],
            ),
          ),
        );
      },
    ),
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
