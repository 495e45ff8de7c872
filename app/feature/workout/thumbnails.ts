import { documentsFolder } from '@/platform/folders';
import type { LibraryExercise } from '@/api/workoutRecord';

export type PicturedExercise = Pick<LibraryExercise, 'id' | 'version' | 'media'>;

/** Where the phone keeps an exercise's still. */
export const buildExercisePath = (id: number, imageNumber = 1) =>
  `${documentsFolder}/exerciseImg.${id}.texercise.index${imageNumber}.jpg`;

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
