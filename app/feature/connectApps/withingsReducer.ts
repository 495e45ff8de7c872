import { createReducer } from '@reduxjs/toolkit';
import { storeGetWithingsSyncedDate } from './actions';

export interface WithingsState {
  /** UTC, "YYYY-MM-DD HH:mm:ss". */
  lastSyncedAt?: string;
}

export const withingsReducer = createReducer<WithingsState>({}, (builder) =>
  builder.addCase(storeGetWithingsSyncedDate, (state, { payload }) => ({ ...state, ...payload })),
);
