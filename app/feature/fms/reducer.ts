import { createReducer } from '@reduxjs/toolkit';
import type { EntryError } from '@/base/effects/entryErrors';
import { unitsChanged } from '@/core/actions';
import { fms, fmsFailed, fmsRemoved } from './actions';
import { convertResult, type FmsAssessment } from './model';

export interface FmsState {
  /** All that were loaded, of any client. */
  byId: Record<string, FmsAssessment>;
  /** Why the last load has failed; null where it has not. */
  errors: Record<string, EntryError | null>;
}
const initialState: FmsState = { byId: {}, errors: {} };

export const fmsReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(fms, (state, { payload }) => {
      state.byId[payload.id] = payload;
      state.errors[payload.id] = null;
    })
    .addCase(fmsRemoved, (state, { payload: { id } }) => {
      delete state.byId[id];
    })
    .addCase(fmsFailed, (state, { payload: { id, error } }) => {
      state.errors[id] = error;
    })
    // Not forgotten: somebody may be at work on one.
    .addCase(unitsChanged, (state, { payload }) => {
      for (const record of Object.values(state.byId))
        record.exercises = record.exercises.map((result) => convertResult(result, payload));
    }),
);
