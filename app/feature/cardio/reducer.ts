import { createReducer } from '@reduxjs/toolkit';
import type { EntryError } from '@/base/effects/entryErrors';
import type { BrokenRecord } from '@/feature/summary/model';
import * as actions from './actions';
import type { CardioEntry } from './model';

export interface CardioState {
  cardioById: Record<number, CardioEntry>;
  /** A request is under way. */
  inProgress: boolean;
  /** What the last save achieved. */
  brokenRecords: BrokenRecord | null;
  milestone: number | null;
  /** Why the last load has failed. */
  error: EntryError | null;
}
const initialState: CardioState = {
  cardioById: {},
  inProgress: false,
  brokenRecords: null,
  milestone: null,
  error: null,
};

export const cardioReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(actions.addCardioEntry, (state, { payload }) => {
      state.cardioById[payload.id] = payload;
      state.error = null;
    })
    .addCase(actions.deleteCardioEntry, (state, { payload: { id } }) => {
      delete state.cardioById[id];
      state.error = null;
    })
    .addCase(actions.storeCardioError, (state, { payload }) => {
      state.error = payload.error;
    })
    .addCase(actions.handleProgress, (state, { payload }) => {
      state.inProgress = payload.inProgress;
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
