import { createAction } from '@reduxjs/toolkit';
import type { LibraryExercise } from '@/api/workoutRecord';
import type { LibraryQuery } from './searchReducer';

/** What the library is narrowed down by, and its order. */
export type SearchSection = 'filters' | 'sortBy';

/** Opens the exercise library and searches it. */
export const openSearchExercise = createAction('OPEN_SEARCH_EXERCISE');
/** By the phrase, filters and order that are set. Without a count the first page is wanted. */
export const searchExercises = createAction('SEARCH_EXERCISES', (count = 0) => ({ payload: { count } }));
export const loadMore = createAction('LOAD_MORE_EXERCISE');
/** The phrase is being typed: the search waits for a pause. */
export const updatePhrase = createAction('EXERCISE_PHRASE_UPDATE', (phrase: string) => ({ payload: { phrase } }));
/** Chooses a value, or gives it back. The search waits until the filters are left. */
export const updateFilter = createAction(
  'EXERCISE_FILTER_UPDATE',
  (section: SearchSection, type: string, value: string, singleChoice = false) => ({
    payload: { section, type, value, singleChoice },
  }),
);
/** Leaves the filters, and searches. */
export const leaveFilters = createAction('EXERCISE_SEARCH_UPDATE');

// What the effects store.

export const updateExercisesSearch = createAction(
  'UPDATE_EXERCISES_SEARCH',
  (exercises: LibraryExercise[], total: number, foundBy?: LibraryQuery) => ({
    payload: { exercises, total, foundBy },
  }),
);
export const addExercisesSearch = createAction('ADD_EXERCISES_SEARCH', (exercises: LibraryExercise[]) => ({
  payload: { exercises },
}));
/** An exercise has been saved with these members. */
export const updateExercise = createAction('UPDATE_EXERCISE', (id: number, data: Partial<LibraryExercise>) => ({
  payload: { id, data },
}));
export const updateExercisePhrase = createAction('UPDATE_EXERCISES_PHRASE', (phrase: string) => ({
  payload: { phrase },
}));
export const updateExerciseFilter = createAction(
  'UPDATE_EXERCISES_FILTER',
  (section: SearchSection, type: string, value: string | string[]) => ({ payload: { section, type, value } }),
);
export const resetExerciseFilters = createAction('RESET_EXERCISES_FILTERS', (section: SearchSection) => ({
  payload: { section },
}));
