import { createReducer } from '@reduxjs/toolkit';
import type { EntryError } from '@/base/effects/entryErrors';
import { unitsChanged } from '@/core/actions';
import { bodyStat, bodyStatDeleted, storeBodyStatError } from './actions';
import type { BodyStatEntry } from './model';

export interface BodyStatsState {
  /** The entries loaded so far, by id. */
  data: Record<number, BodyStatEntry>;
  /** By entry: why its last load has failed. */
  error: Record<number, { error: EntryError } | null>;
}
const initialState: BodyStatsState = { data: {}, error: {} };

export const bodyStatsReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(unitsChanged, (state) => {
      state.data = {};
    })
    .addCase(bodyStat, (state, { payload }) => {
      state.data[payload.id] = payload;
      state.error[payload.id] = null;
    })
    .addCase(storeBodyStatError, (state, { payload: { id, error } }) => {
      state.error[id] = { error };
    })
    .addCase(bodyStatDeleted, (state, { payload: { id } }) => {
      delete state.data[id];
    }),
);
