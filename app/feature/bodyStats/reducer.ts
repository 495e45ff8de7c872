import { createReducer } from '@reduxjs/toolkit';
import type { EntryError } from '@/base/effects/entryErrors';
import { convertMeasures } from '@/base/settings/convertMeasures';
import { unitsChanged } from '@/core/actions';
import { bodyStat, bodyStatDeleted, storeBodyStatError } from './actions';
import { MEASURE_UNITS, type BodyStatEntry } from './model';

export interface BodyStatsState {
  /** The entries loaded so far, by id. */
  data: Record<number, BodyStatEntry>;
  /** By entry: why its last load has failed. */
  error: Record<number, { error: EntryError } | null>;
}
const initialState: BodyStatsState = { data: {}, error: {} };

export const bodyStatsReducer = createReducer(initialState, (builder) =>
  builder
    // Not forgotten: somebody may be at work on one.
    .addCase(unitsChanged, (state, { payload }) => {
      for (const entry of Object.values(state.data))
        entry.bodyMeasures = convertMeasures(entry.bodyMeasures, payload, MEASURE_UNITS);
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
