import { concatMap, defer, EMPTY, filter, from, map, mergeMap, of, takeUntil, toArray } from 'rxjs';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import type { AppEpic, ServiceRegistry } from '@/root/types';
import {
  getPastStats,
  removePastStats,
  retryPastStats,
  savePastStats,
  workoutEndEdit,
  type PastStatEntry,
} from './actions';
import { selectWorkout, workoutOwner } from './selectors';

/** One exercise after the other, so that a long workout does not flood the service. */
const load = (userID: number, { exerciseService }: ServiceRegistry, ids: readonly number[]) =>
  from(ids).pipe(
    concatMap((exerciseID) =>
      defer(() => exerciseService.getPastStats$(userID, exerciseID, 1, 1)).pipe(
        map(({ data }): PastStatEntry => ({ ...data.pastStats[0], exerciseID, done: true, failed: false })),
        orFail(() => of<PastStatEntry>({ exerciseID, done: true, failed: true })),
      ),
    ),
    toArray(),
  );

/** Those that are not known yet, while their workout is tracked. What comes into sight later waits its turn. */
const loadEpic: AppEpic = (action$, store, services) =>
  action$.pipe(
    ofAction(getPastStats),
    concatMap(({ payload: { workoutId, exerciseIDs } }) => {
      const stored = () => selectWorkout(store.getState(), workoutId).pastStats ?? [];
      const missing = exerciseIDs.filter((id) => !stored().some(({ exerciseID }) => exerciseID === id));
      if (!selectWorkout(store.getState(), workoutId).isEdited || missing.length === 0) return EMPTY;
      const left$ = action$.pipe(
        ofAction(removePastStats, workoutEndEdit),
        filter(({ payload }) => payload.id === workoutId),
      );
      return load(workoutOwner(store.getState(), workoutId), services, missing).pipe(
        map((entries) => savePastStats([...stored(), ...entries], workoutId)),
        takeUntil(left$),
      );
    }),
  );

const retryEpic: AppEpic = (action$, store, services) =>
  action$.pipe(
    ofAction(retryPastStats),
    mergeMap(({ payload: { workoutId } }) => {
      const stored = () => store.getState().workout.pastStats[workoutId] ?? [];
      const failed = stored().flatMap(({ exerciseID, failed: hasFailed }) => (hasFailed ? [exerciseID] : []));
      if (failed.length === 0) return EMPTY;
      return load(workoutOwner(store.getState(), workoutId), services, failed).pipe(
        map((entries) => {
          const byID = new Map(entries.map((entry) => [entry.exerciseID, entry]));
          return savePastStats(
            stored().map((entry) => byID.get(entry.exerciseID) ?? entry),
            workoutId,
          );
        }),
      );
    }),
  );

export const pastStatsEpics = combineEpics(loadEpic, retryEpic);
