import { createReducer } from '@reduxjs/toolkit';
import type { PastResult } from '@/api/exercise';
import type { BestStatsRecord } from '@/feature/summary/model';
import * as actions from './imageActions';

export interface ExerciseImagesState {
  /** The last one. */
  data: Partial<actions.DownloadedImage>;
  /** By exercise: the version whose still is on the phone. */
  exercises: Record<number, string | undefined>;
  /** Of the exercise whose results are entered. */
  bestStats: BestStatsRecord;
  pastStats: PastResult[];
}

const initialState: ExerciseImagesState = {
  data: {},
  exercises: {},
  bestStats: {},
  pastStats: [],
};

export const exerciseImagesReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(actions.exerciseImageDownloaded, (state, { payload: { data } }) => {
      state.data = data;
      state.exercises[data.exerciseId] = data.version;
    })
    .addCase(actions.bestStats, (state, { payload }) => {
      state.bestStats = payload;
    })
    .addCase(actions.pastStats, (state, { payload }) => {
      state.pastStats = payload;
    })
    .addCase(actions.removedStats, () => initialState),
);
