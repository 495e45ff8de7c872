import { createAction } from '@reduxjs/toolkit';
import type { DailyWorkout, WorkoutDefinition } from '@/api/workoutRecord';
import type { EntryError } from '@/base/effects/entryErrors';
import type { UsageInfo } from '@/feature/workout/actions';
import type { WorkoutDefMode } from './model';

export const openWorkoutDef = createAction<{
  id: number;
  planId?: number | undefined;
  mode?: WorkoutDefMode | undefined;
  messageID?: number | undefined;
  qdUsageInfo?: UsageInfo | undefined;
}>('OPEN_WORKOUT_DEF');
export const getWorkoutDef = createAction<{ id: number; planId?: number | undefined }>('GET_WORKOUT_DEF_DATA');
export const deleteWorkoutDef = createAction('DELETE_WORKOUT_DEF', (id: number) => ({ payload: { id } }));
/** Makes these days the whole schedule of a workout of the plan, or adds them to it. */
export const scheduleDailyWorkouts = createAction(
  'SCHEDULE_DAILY_WORKOUTS',
  (workoutID: number, dates: string[], userID: number, planId: number, addMode?: boolean) => ({
    payload: { workoutID, dates, userID, planId, addMode },
  }),
);
export const renameWorkoutDef = createAction(
  'WORKOUT_BUILDER_RENAME_WORKOUT_DEF',
  (id: number, planId: number, name: string) => ({ payload: { id, planId, name } }),
);
export const duplicateWorkoutDef = createAction(
  'WORKOUT_BUILDER_DUPLICATE_WORKOUT_DEF',
  (id: number, planId: number, name: string) => ({ payload: { id, planId, name } }),
);
/** Gives the plan's workout the exercises of one that was tracked. */
export const applyDailyWorkoutToPlan = createAction(
  'WORKOUT_BUILDER_APPLY_DAILY_TO_WORKOUT',
  (id: number, workoutData: DailyWorkout[]) => ({ payload: { id, workoutData } }),
);

// What the effects store.

export const fetchDefDataSuccess = createAction(
  'FETCH_DEF_DATA_SUCCESS',
  (data: { workoutDef: WorkoutDefinition[] }, id: number, planId: number | null = null) => ({
    payload: { data, id, planId },
  }),
);
export const storeWorkoutDefError = createAction('STORE_WORKOUT_DEF_ERROR', (error: EntryError, id: number) => ({
  payload: { error, id },
}));
