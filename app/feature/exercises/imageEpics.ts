import { concatMap, from, mergeMap, takeUntil } from 'rxjs';
import { ofAction } from '@/base/effects/epic';
import { clearData } from '@/core/actions';
import { downloadStill } from '@/feature/workout/thumbnails';
import type { AppEpic } from '@/root/types';
import { getExercisesImages } from './imageActions';

export const exerciseImagesEpics: AppEpic = (action$, _store, services) =>
  action$.pipe(
    ofAction(getExercisesImages),
    mergeMap(({ payload: { exercises } }) =>
      from(exercises).pipe(
        concatMap((exercise) => downloadStill(services, exercise)),
        takeUntil(action$.pipe(ofAction(clearData))),
      ),
    ),
  );
