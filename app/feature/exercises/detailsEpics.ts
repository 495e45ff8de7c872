import { concat, defer, exhaustMap, filter, forkJoin, map, mergeMap, of, switchMap, takeUntil } from 'rxjs';
import * as User from '@/base/account/selectors';
import { whileBusy } from '@/base/busy/whileBusy';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { units } from '@/base/settings/units';
import { clearData } from '@/core/actions';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { EVENT_ACTION } from '@/lifecycle/usageModel';
import { navigateTo } from '@/navigation/actions';
import type { AppEpic } from '@/root/types';
import * as actions from './actions';
import { busyExerciseDetails, NO_DETAILS } from './detailsReducer';
import { bestStats, getStats, pastStats } from './imageActions';

/** So many past results come at once. */
const PAGE = 30;

const openEpic: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.openExerciseDetails),
    mergeMap(({ payload: { id } }) => [
      navigateTo('ExerciseDetails', { id, transition: { type: 'slideHorizontal' } }),
      qdUsageThrowEvent(EVENT_ACTION.PROGRESS_EXERCISE),
    ]),
  );

/** Only the answers for the exercise that was opened last count, and only while it is open. */
const loadEpic: AppEpic = (action$, _store, { exerciseService }) =>
  action$.pipe(
    ofAction(actions.updateExerciseDetails),
    switchMap(({ payload: { id, userID: user } }) => {
      const loaded$ = defer(() =>
        forkJoin([
          exerciseService.get$(id),
          exerciseService.getBestStats$(user, id),
          exerciseService.getPastStats$(user, id, 1, PAGE),
        ]),
      ).pipe(
        map(([exercise, best, past]) =>
          actions.exerciseDetails({
            userID: user,
            exercise: exercise.data,
            bestStats: best.data.bestStats ?? {},
            pastStats: past.data.pastStats,
          }),
        ),
        orFail(() => [actions.exerciseDetails(NO_DETAILS), actions.exerciseDetailsFailed()]),
        takeUntil(action$.pipe(ofAction(actions.clearExerciseDetails, clearData))),
      );
      return whileBusy(busyExerciseDetails(id), concat(of(actions.exerciseDetails(NO_DETAILS)), loaded$));
    }),
  );

const loadMoreEpic: AppEpic = (action$, store, { exerciseService }) =>
  action$.pipe(
    ofAction(actions.loadPastStatsExerciseDetails),
    // With less than a page there are no more.
    filter(() => store.getState().exerciseDetails.pastStats.length >= PAGE),
    exhaustMap(({ payload: { id, userID: user } }) => {
      const { exercise, bestStats: best, pastStats: held } = store.getState().exerciseDetails;
      return defer(() => exerciseService.getPastStats$(user, id, 1, held.length + PAGE)).pipe(
        filter(() => store.getState().exerciseDetails.exercise === exercise),
        map(({ data }) =>
          actions.exerciseDetails({ userID: user, exercise, bestStats: best, pastStats: data.pastStats }),
        ),
        orFail(),
      );
    }),
  );

const clearEpic: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.clearExerciseDetails),
    map(() => actions.exerciseDetails(NO_DETAILS)),
  );

const statsEpic: AppEpic = (action$, store, { exerciseService }) =>
  action$.pipe(
    ofAction(getStats),
    checkConnectionBefore(({ payload: { exerciseId: exerciseID } }) => {
      const userID = User.openAccountId(store.getState());
      const { unitWeight, unitDistance } = units(store.getState());
      const query = { userID, exerciseID, unitWeight, unitDistance };
      return defer(() =>
        forkJoin([
          exerciseService.getBestStats(query),
          exerciseService.getPastStats({ ...query, start: 1, count: PAGE }),
        ]),
      ).pipe(
        mergeMap(([best, past]) => [bestStats(best.bestStats ?? {}), pastStats(past.pastStats)]),
        orFail(),
      );
    }),
  );

export const exerciseDetailsEpics = combineEpics(openEpic, loadEpic, loadMoreEpic, clearEpic, statsEpic);
