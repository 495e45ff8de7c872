import { createReducer } from '@reduxjs/toolkit';
import type { EntryError } from '@/base/effects/entryErrors';
import { saveSessionUser } from '@/base/session/actions';
import { unitsChanged } from '@/core/actions';
import { bodyStat, bodyStatDeleted, showActivityIndicator, storeBodyStatError } from './actions';
import type { BodyStatEntry } from './model';

export interface BodyStatsState {
  /** The entries loaded so far, by id. */
  data: Record<number, BodyStatEntry>;
  /** A request is under way. */
  inProgress: boolean;
  /** How many are: the first to end leaves the others going on. */
  requests: number;
  /** By entry: why its last load has failed. */
  error: Record<number, { error: EntryError } | null>;
}
const initialState: BodyStatsState = { data: {}, inProgress: false, requests: 0, error: {} };

export const bodyStatsReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(showActivityIndicator, (state, { payload: { inProgress } }) => {
      state.requests = Math.max(state.requests + (inProgress ? 1 : -1), 0);
      state.inProgress = state.requests > 0;
    })
    // What is under way for another account tells nothing more.
    .addCase(saveSessionUser, (state) => {
      state.requests = 0;
      state.inProgress = false;
    })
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
