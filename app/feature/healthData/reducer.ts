import { createReducer } from '@reduxjs/toolkit';
import { saveSessionUser } from '@/base/session/actions';
import { addHealthDataProgress } from './actions';

export interface HealthDataState {
  /** What was entered by hand is being saved. */
  inProgress: boolean;
}

export const healthDataReducer = createReducer<HealthDataState>({ inProgress: false }, (builder) =>
  builder
    .addCase(addHealthDataProgress, (state, { payload }) => {
      state.inProgress = payload.inProgress;
    })
    // What is under way for another account tells nothing more.
    .addCase(saveSessionUser, (state) => {
      state.inProgress = false;
    }),
);
