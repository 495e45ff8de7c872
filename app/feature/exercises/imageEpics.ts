import { concatMap, defer, EMPTY, from, mergeMap, of, takeUntil } from 'rxjs';
import { ofAction } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { clearData } from '@/core/actions';
import { buildExercisePath } from '@/feature/workout/thumbnails';
import type { AppEpic } from '@/root/types';
import { buildSource } from '@/ui/media/thumbnail';
import { exerciseImageDownloaded, getExercisesImages } from './imageActions';

export const exerciseImagesEpics: AppEpic = (action$, _store, { fileService }) =>
  action$.pipe(
    ofAction(getExercisesImages),
    mergeMap(({ payload: { exercises } }) =>
      from(exercises).pipe(
        concatMap(({ id, version, media }) => {
          const { uri } = buildSource(media ?? {}).source ?? {};
          if (!uri) return EMPTY;
          return defer(() => fileService.getExerciseImage(uri, buildExercisePath(id))).pipe(
            mergeMap(({ status, path }) =>
              status === 200 ? of(exerciseImageDownloaded({ exerciseId: id, version, path })) : EMPTY,
            ),
            orFail(),
          );
        }),
        takeUntil(action$.pipe(ofAction(clearData))),
      ),
    ),
  );
