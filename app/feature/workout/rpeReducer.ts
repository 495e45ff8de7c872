import { createReducer } from '@reduxjs/toolkit';
import { forceRpe, saveRpe, workoutEndEdit } from './actions';

/** By daily workout: how hard it was found, and whether the next save asks again. */
export type RpeState = Record<number, { value?: number; comment?: string; forceToShow?: boolean }>;

export const rpeReducer = createReducer({} as RpeState, (builder) =>
  builder
    .addCase(saveRpe, (state, { payload: { attachTo, value, comment } }) => {
      state[attachTo] = { ...state[attachTo], value, comment };
    })
    .addCase(workoutEndEdit, (state, { payload }) => {
      delete state[payload.id];
    })
    .addCase(forceRpe, (state, { payload: { attachTo, forceToShow } }) => {
      state[attachTo] = { forceToShow };
    }),
);
