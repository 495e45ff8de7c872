import { createReducer } from '@reduxjs/toolkit';
import type { EntryError } from '@/base/effects/entryErrors';
import { unitsChanged } from '@/core/actions';
import type { BrokenRecord } from '@/feature/summary/model';
import * as actions from './actions';
import type { CardioEntry } from './model';
import { convertStats } from './stats';

export interface CardioState {
  cardioById: Record<number, CardioEntry>;
  /** What the last save achieved. */
  brokenRecords: BrokenRecord | null;
  milestone: number | null;
  /** By session: why its last load has failed. */
  errors: Record<number, EntryError>;
}
const initialState: CardioState = {
  cardioById: {},
  brokenRecords: null,
  milestone: null,
  errors: {},
};

export const cardioReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(actions.addCardioEntry, (state, { payload }) => {
      state.cardioById[payload.id] = payload;
      delete state.errors[payload.id];
    })
    // Not forgotten: one may be under way.
    .addCase(unitsChanged, (state, { payload }) => {
      for (const entry of Object.values(state.cardioById))
        Object.assign(entry, convertStats(entry, payload, entry.exerciseID));
    })
    .addCase(actions.deleteCardioEntry, (state, { payload: { id } }) => {
      delete state.cardioById[id];
      delete state.errors[id];
    })
    .addCase(actions.storeCardioError, (state, { payload: { id, error } }) => {
      state.errors[id] = error;
    })
    .addCase(actions.brokenRecord, (state, { payload }) => {
      state.brokenRecords = payload;
    })
    .addCase(actions.removeRecords, (state) => {
      state.brokenRecords = null;
    })
    .addCase(actions.cardioMilestone, (state, { payload }) => {
      state.milestone = payload.milestone;
    })
    .addCase(actions.removeMilestone, (state) => {
      state.milestone = null;
    }),
);
