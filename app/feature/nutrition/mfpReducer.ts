import { createReducer } from '@reduxjs/toolkit';
import type { MfpStatus } from '@/api/mfp';
import * as actions from './actions';

/** The link to the outside food diary. */
export interface MfpState extends Required<MfpStatus> {
  /** The diary is being opened to the service, or closed. */
  isEnableInProgress: boolean;
  /** The diary could not be read. */
  mfpSyncErrorFlag: boolean;
}

const initialState: MfpState = {
  connected: false,
  diaryShare: false,
  lastSyncedAt: null,
  isEnableInProgress: false,
  mfpSyncErrorFlag: false,
};

export const mfpReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(actions.storeMfpStatus, (state, { payload }) => {
      Object.assign(state, payload);
      if (!state.connected) state.mfpSyncErrorFlag = false;
    })
    .addCase(actions.storeMfpEnableInProgress, (state, { payload }) => ({
      ...state,
      ...payload,
      mfpSyncErrorFlag: false,
    }))
    .addCase(actions.storeMfpSyncError, (state) => {
      state.mfpSyncErrorFlag = true;
    }),
);
