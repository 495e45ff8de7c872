import { createReducer } from '@reduxjs/toolkit';
import { saveFitbitBannerInfo } from './actions';

export interface FitbitState {
  /** The tracker wants to be connected again. */
  displayFitbitBanner: boolean;
}

export const fitbitReducer = createReducer<FitbitState>({ displayFitbitBanner: false }, (builder) =>
  builder.addCase(saveFitbitBannerInfo, (state, { payload }) => ({ ...state, ...payload })),
);
