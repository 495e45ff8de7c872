import { createAction } from '@reduxjs/toolkit';

export const openExerciseDetails = createAction('OPEN_EXERCISE_DETAILS', (id: number) => ({ payload: { id } }));
