import { createAction } from '@reduxjs/toolkit';
import type { WorkoutDefinition } from '@/api/workoutRecord';
import type { EntryError } from '@/base/effects/entryErrors';

export const fetchDefDataSuccess = createAction(
  'FETCH_DEF_DATA_SUCCESS',
  (data: { workoutDef: WorkoutDefinition[] }, id: number, planId: number | null = null) => ({
    payload: { data, id, planId },
  }),
);
export const storeWorkoutDefError = createAction('STORE_WORKOUT_DEF_ERROR', (error: EntryError, id: number) => ({
  payload: { error, id },
}));
