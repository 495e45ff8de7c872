import { concatMap, from, mergeMap, takeUntil } from 'rxjs';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { clearData } from '@/core/actions';
import type { AppEpic } from '@/root/types';
import { downloadStill } from './thumbnails';
import { getExerciseImage, getExercisesImages } from './imageActions';

const batchEpic: AppEpic = (action$, _store, services) =>
  action$.pipe(
    ofAction(getExercisesImages),
    mergeMap(({ payload: { exercises } }) =>
      from(exercises).pipe(
        concatMap((exercise) => downloadStill(services, exercise)),
        takeUntil(action$.pipe(ofAction(clearData))),
      ),
    ),
  );

const singleEpic: AppEpic = (action$, _store, services) =>
  action$.pipe(
    ofAction(getExerciseImage),
    mergeMap(({ payload: { exercise, size } }) => downloadStill(services, { ...exercise, version: undefined }, size)),
  );

export const exerciseImagesEpics = combineEpics(batchEpic, singleEpic);
