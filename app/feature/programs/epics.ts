import { map, merge, mergeMap } from 'rxjs';
import { whileBusy } from '@/base/busy/whileBusy';
import * as User from '@/base/account/selectors';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { forShownUser } from '@/base/effects/forShownUser';
import { orFail } from '@/base/effects/orFail';
import { loadPages } from '@/base/pagedList/loadPages';
import type { AppEpic } from '@/root/types';
import * as actions from './actions';
import { LOADING_PROGRAMS, nextWorkouts } from './model';

const askForProgram: AppEpic = (action$, store, { programService }) =>
  action$.pipe(
    ofAction(actions.getUserProgramFlag),
    mergeMap(() =>
      forShownUser(store, (userID) => programService.getUserProgram$(userID)).pipe(
        map(({ data }) => actions.saveProgram(data)),
        orFail(),
      ),
    ),
  );

const loadPrograms: AppEpic = (action$, store, { programService }) =>
  action$.pipe(
    ofAction(actions.getPrograms),
    mergeMap(() => {
      const user = User.signedInId(store.getState());
      const load = (type: 'mine' | 'shared') =>
        programService.getList$(user, type).pipe(
          map(({ data: { programs } }) => actions.saveProgramList({ type, programs })),
          orFail(),
        );
      return whileBusy(LOADING_PROGRAMS, merge(load('mine'), load('shared')));
    }),
  );

const loadPhases: AppEpic = (action$, _store, { programService }) =>
  action$.pipe(
    ofAction(actions.getTrainingPlanList),
    mergeMap(({ payload: { programId } }) =>
      whileBusy(
        LOADING_PROGRAMS,
        programService.getTrainingPlanList$(programId).pipe(
          map(({ data }) => actions.saveTrainingPlanList({ programId, data: data.trainingPlans })),
          orFail(),
        ),
      ),
    ),
  );

const loadWorkouts: AppEpic = (action$, store, { trainingPlanService }) =>
  action$.pipe(
    ofAction(actions.getWorkoutList),
    mergeMap(({ payload: { planId } }) =>
      whileBusy(
        LOADING_PROGRAMS,
        trainingPlanService.getWorkoutDefList$(User.signedInId(store.getState()), planId).pipe(
          mergeMap(({ data: { workouts, total = workouts.length } }) => {
            const loaded = store.getState().program.workoutList[planId];
            // All of them are there already, and the first page would drop the others.
            const isComplete = loaded?.workoutList.length === total;
            return isComplete ? [] : [actions.saveWorkoutList({ planId, data: workouts, total })];
          }),
          orFail(),
        ),
      ),
    ),
  );

const loadMoreWorkouts = loadPages({
  on: [actions.fetchMoreDataForMasterProgram],
  listOf: ({ payload }) => payload.planId,
  userID: User.signedInId,
  wish({ payload: { from, planId } }, { program }) {
    const { workoutList, total } = program.workoutList[planId] ?? { workoutList: [], total: 0 };
    if (from !== 'masterProgram' || workoutList.length >= total) return null;
    return { query: planId, start: workoutList.length };
  },
  name: ({ query }) => nextWorkouts(query),
  ask: ({ query, start }, { trainingPlanService }, state) =>
    trainingPlanService.getWorkoutDefList$(User.signedInId(state), query, start),
  arrived({ data: { workouts, total } }, { query, start }, { program }) {
    const loaded = program.workoutList[query];
    // The list may have begun anew meanwhile, and this page would leave a gap.
    return loaded?.workoutList.length === start
      ? [actions.appendWorkoutListForMasterProgram(workouts, total ?? loaded.total, query)]
      : [];
  },
});

export const programEpics = combineEpics(askForProgram, loadPrograms, loadPhases, loadWorkouts, loadMoreWorkouts);
