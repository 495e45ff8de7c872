import { createReducer } from '@reduxjs/toolkit';
import type { MfpStatus } from '@/api/mfp';
import { enableMfpDiaryShare } from '@/feature/connectApps/actions';
import * as actions from './actions';

/** The link to the outside food diary. */
export interface MfpState extends Required<MfpStatus> {
  /** The diary could not be read. */
  mfpSyncErrorFlag: boolean;
}

const initialState: MfpState = {
  connected: false,
  diaryShare: false,
  lastSyncedAt: null,
  mfpSyncErrorFlag: false,
};

export const mfpReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(actions.storeMfpStatus, (state, { payload }) => {
      Object.assign(state, payload);
      if (!state.connected) state.mfpSyncErrorFlag = false;
    })
    .addCase(enableMfpDiaryShare, (state) => {
      state.mfpSyncErrorFlag = false;
    })
    .addCase(actions.storeMfpSyncError, (state) => {
      state.mfpSyncErrorFlag = true;
    }),
);
