import { createAction } from '@reduxjs/toolkit';

/** Opens the builder on a new workout for these days, "YYYY-MM-DD". */
export const workoutBuilderAddWOD = createAction(
  'WORKOUT_BUILDER_ADD_WOD',
  (type: 'workoutRegular' | 'workoutCircuit' | 'workoutInterval', dates: string[]) => ({ payload: { type, dates } }),
);
