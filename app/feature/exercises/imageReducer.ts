import { createReducer } from '@reduxjs/toolkit';
import { exerciseImageDownloaded, type DownloadedImage } from './imageActions';

export interface ExerciseImagesState {
  /** The last one. */
  data: Partial<DownloadedImage>;
  /** By exercise: the version whose still is on the phone. */
  exercises: Record<number, string | undefined>;
}

const initialState: ExerciseImagesState = { data: {}, exercises: {} };

export const exerciseImagesReducer = createReducer(initialState, (builder) =>
  builder.addCase(exerciseImageDownloaded, (state, { payload: { data } }) => {
    state.data = data;
    state.exercises[data.exerciseId] = data.version;
  }),
);
