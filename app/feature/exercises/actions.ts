import { createAction } from '@reduxjs/toolkit';
import type { ExerciseDetails } from './detailsReducer';

export const openExerciseDetails = createAction('OPEN_EXERCISE_DETAILS', (id: number) => ({ payload: { id } }));
/** Loads what the open exercise's page shows. */
export const updateExerciseDetails = createAction('UPDATE_EXERCISE_DETAILS', (id: number, userID: number) => ({
  payload: { id, userID },
}));
/** Loads thirty past results more than there are. */
export const loadPastStatsExerciseDetails = createAction(
  'LOAD_PAST_STATS_EXERCISE_DETAILS',
  (id: number, userID: number) => ({ payload: { id, userID } }),
);
export const clearExerciseDetails = createAction('CLEAR_EXERCISE_DETAILS');

export const exerciseDetails = createAction<ExerciseDetails>('EXERCISE_DETAILS');
export const exerciseDetailsFailed = createAction('EXERCISE_DETAILS_FAILED');
