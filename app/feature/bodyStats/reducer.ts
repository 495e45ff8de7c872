import { createReducer } from '@reduxjs/toolkit';
import { showActivityIndicator } from './actions';

export interface BodyStatsState {
  /** A request is under way. */
  inProgress: boolean;
}

export const bodyStatsReducer = createReducer<BodyStatsState>({ inProgress: false }, (builder) =>
  builder.addCase(showActivityIndicator, (state, { payload }) => ({ ...state, ...payload })),
);
