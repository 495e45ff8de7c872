import { createReducer } from '@reduxjs/toolkit';
import type { PastResult } from '@/api/exercise';
import type { LibraryExercise } from '@/api/workoutRecord';
import type { BestStatsRecord } from '@/feature/summary/model';
import { exerciseDetails, exerciseDetailsFailed, exerciseDetailsProgress } from './actions';

/** The exercise whose page is open, with what the shown client has done in it. */
export interface ExerciseDetails {
  exercise: LibraryExercise | null;
  bestStats: BestStatsRecord;
  /** The latest ones, as many as were asked for. */
  pastStats: PastResult[];
}
export interface ExerciseDetailsState extends ExerciseDetails {
  inProgress: boolean;
  /** They could not be loaded. */
  hasFailed: boolean;
}
export const NO_DETAILS: ExerciseDetails = { exercise: null, bestStats: {}, pastStats: [] };

export const exerciseDetailsReducer = createReducer<ExerciseDetailsState>(
  { ...NO_DETAILS, inProgress: false, hasFailed: false },
  (builder) =>
    builder
      .addCase(exerciseDetails, (state, { payload }) => ({ ...state, ...payload, hasFailed: false }))
      .addCase(exerciseDetailsProgress, (state, { payload }) => {
        state.inProgress = payload.inProgress;
      })
      .addCase(exerciseDetailsFailed, (state) => {
        state.hasFailed = true;
      }),
);
