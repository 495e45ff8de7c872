import { createAction } from '@reduxjs/toolkit';
import type { PastResult } from '@/api/exercise';
import type { BestStatsRecord } from '@/feature/summary/model';
import type { PicturedExercise } from './thumbnails';

export interface DownloadedImage {
  exerciseId: number;
  /** Of the exercise as the caller knew it. */
  version?: string | undefined;
  path: string;
}

/** Downloads the stills of these exercises, one after the other. */
export const getExercisesImages = createAction('GET_EXERCISES_IMAGES', (exercises: PicturedExercise[]) => ({
  payload: { exercises },
}));
/** Downloads one of them, in either size. The next batch that lists it downloads it again. */
export const getExerciseImage = createAction(
  'GET_EXERCISE_IMAGE',
  (exercise: PicturedExercise, size: 'sd' | 'hd', workoutId: number) => ({ payload: { exercise, size, workoutId } }),
);
export const exerciseImageDownloaded = createAction('EXERCISE_IMAGE_DOWNNLOADED', (data: DownloadedImage) => ({
  payload: { data },
}));

/** Loads what the user has done in an exercise, to be read where its results are entered. */
export const getStats = createAction('GET_STATS', (exerciseId: number) => ({ payload: { exerciseId } }));
export const bestStats = createAction<BestStatsRecord>('BEST_STATS');
export const pastStats = createAction<PastResult[]>('PAST_STATS');
/** Forgets them, and which stills are on the phone. */
export const removedStats = createAction('REMOVED_STATS');
