import { createReducer } from '@reduxjs/toolkit';
import { saveFitbitBannerInfo, storeGetFitbitSyncedDate } from './actions';

export interface FitbitState {
  /** The tracker wants to be connected again. */
  displayFitbitBanner: boolean;
  /** UTC, "YYYY-MM-DD HH:mm:ss". */
  lastSyncedAt?: string;
}

export const fitbitReducer = createReducer<FitbitState>({ displayFitbitBanner: false }, (builder) =>
  builder
    .addCase(saveFitbitBannerInfo, (state, { payload }) => ({ ...state, ...payload }))
    .addCase(storeGetFitbitSyncedDate, (state, { payload }) => ({ ...state, ...payload })),
);
