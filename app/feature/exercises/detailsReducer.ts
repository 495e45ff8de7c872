import { createReducer } from '@reduxjs/toolkit';
import type { PastResult } from '@/api/exercise';
import type { LibraryExercise } from '@/api/workoutRecord';
import { unitsChanged } from '@/core/actions';
import type { BestStatsRecord } from '@/feature/summary/model';
import { exerciseDetails, exerciseDetailsFailed } from './actions';

/** As `useIsBusy` knows the page of an exercise. */
export const busyExerciseDetails = (id: number) => `details of exercise ${id}`;

/** The exercise whose page is open, with what the shown client has done in it. */
export interface ExerciseDetails {
  /** Whose results they are. */
  userID: number | null;
  exercise: LibraryExercise | null;
  bestStats: BestStatsRecord;
  /** The latest ones, as many as were asked for. */
  pastStats: PastResult[];
}
export interface ExerciseDetailsState extends ExerciseDetails {
  /** They could not be loaded. */
  hasFailed: boolean;
}
export const NO_DETAILS: ExerciseDetails = { userID: null, exercise: null, bestStats: {}, pastStats: [] };

export const exerciseDetailsReducer = createReducer<ExerciseDetailsState>(
  { ...NO_DETAILS, hasFailed: false },
  (builder) =>
    builder
      .addCase(exerciseDetails, (state, { payload }) => ({ ...state, ...payload, hasFailed: false }))
      .addCase(exerciseDetailsFailed, (state) => {
        state.hasFailed = true;
      })
      .addCase(unitsChanged, (state) => ({ ...state, ...NO_DETAILS })),
);
