import { createReducer } from '@reduxjs/toolkit';
import { showBodyStatsProgress } from './actions';

export interface BodyStatsState {
  /** A request is under way. */
  inProgress: boolean;
}

export const bodyStatsReducer = createReducer<BodyStatsState>({ inProgress: false }, (builder) =>
  builder.addCase(showBodyStatsProgress, (state, { payload }) => ({ ...state, ...payload })),
);
