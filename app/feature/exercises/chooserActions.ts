import { createAction } from '@reduxjs/toolkit';

// The search by which exercises are chosen for a workout.

/** Without a count the first page is wanted. */
export const searchExercise = createAction('SEARCH_EXERCISE', (phrase: string, count = 0) => ({
  payload: { phrase, count },
}));
export const workoutBuilderSearchLoadMore = createAction('WORKOUT_BUILDER_LOAD_MORE_SEARCH', (phrase: string) => ({
  payload: { phrase },
}));
export const selectSearchExercise = createAction('SELECT_SEARCH_EXERCISE', (id: number, singleChoice = false) => ({
  payload: { id, singleChoice },
}));
export const clearSearchData = createAction('CLEAR_SEARCH_DATA');
