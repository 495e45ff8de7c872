import { createAction } from '@reduxjs/toolkit';

/** Opens the exercise library and searches it. */
export const openSearchExercise = createAction('OPEN_SEARCH_EXERCISE');
