import { createReducer } from '@reduxjs/toolkit';
import type { WorkoutDefinition } from '@/api/workoutRecord';
import type { EntryError } from '@/base/effects/entryErrors';
import { fetchDefDataSuccess, storeWorkoutDefError } from './actions';

export interface WorkoutDefState {
  /** By the workout's id, as loaded last. Without a phase it came from a message. */
  data: Record<number, { workoutData: WorkoutDefinition[]; planId: number | null }>;
  /** Of the last load that failed, until another one succeeds. */
  error: EntryError | null;
  /** The workout of that load. */
  failedId: number | null;
}

/** So many come back after a restart, the youngest ones; and those that are open. */
const KEPT = 50;

export const storedDefinitions = (state: WorkoutDefState, open: ReadonlySet<string>): WorkoutDefState => ({
  ...state,
  data: Object.fromEntries(
    Object.entries(state.data)
      .reverse()
      .filter(([id], index) => index < KEPT || open.has(id)),
  ),
});

export const workoutDefReducer = createReducer(
  { data: {}, error: null, failedId: null } as WorkoutDefState,
  (builder) =>
    builder
      .addCase(fetchDefDataSuccess, (state, { payload: { id, planId, data } }) => {
        state.data[id] = { workoutData: data.workoutDef, planId };
        state.error = null;
      })
      .addCase(storeWorkoutDefError, (state, { payload }) => {
        state.error = payload.error;
        state.failedId = payload.id;
      }),
);
