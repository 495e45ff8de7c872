import { defer, EMPTY, mergeMap, of } from 'rxjs';
import type { LibraryExercise } from '@/api/workoutRecord';
import { orFail } from '@/base/effects/orFail';
import { documentsFolder } from '@/platform/folders';
import type { ServiceRegistry } from '@/root/types';
import { buildSource } from '@/ui/media/thumbnail';
import { exerciseImageDownloaded } from './imageActions';

export type PicturedExercise = Pick<LibraryExercise, 'id' | 'version' | 'media'>;

/** Where the phone keeps an exercise's still. */
export const buildExercisePath = (id: number, imageNumber = 1) =>
  `${documentsFolder}/exerciseImg.${id}.texercise.index${imageNumber}.jpg`;

/** Keeps the still of an exercise on the phone. One that cannot be had is left out. */
export function downloadStill(
  { fileService }: Pick<ServiceRegistry, 'fileService'>,
  { id, version, media }: PicturedExercise,
  size?: 'sd' | 'hd',
) {
  const { uri } = buildSource(media ?? {}, size).source ?? {};
  if (!uri) return EMPTY;
  return defer(() => fileService.getExerciseImage(uri, buildExercisePath(id))).pipe(
    mergeMap(({ status, path }) =>
      status === 200 ? of(exerciseImageDownloaded({ exerciseId: id, version, path })) : EMPTY,
    ),
    orFail(),
  );
}

/** The exercises whose stills are not on the phone, or have changed since. */
export const buildQueueForDownload = (
  workouts: readonly { exercises?: PicturedExercise[] }[],
  versions: Readonly<Record<number, string | undefined>>,
): PicturedExercise[] =>
  workouts
    .flatMap(({ exercises = [] }) => exercises)
    .filter(({ id, version, media }) => {
      const hasStill = Boolean(media?.thumbnailUrl?.hd || media?.thumbnailUrl?.sd);
      return hasStill && (!(id in versions) || versions[id] !== version);
    });
