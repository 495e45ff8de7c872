import { createAction } from '@reduxjs/toolkit';
import type { PicturedExercise } from '@/feature/workout/thumbnails';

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
export const exerciseImageDownloaded = createAction('EXERCISE_IMAGE_DOWNNLOADED', (data: DownloadedImage) => ({
  payload: { data },
}));
