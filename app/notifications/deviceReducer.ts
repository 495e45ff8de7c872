import { createReducer } from '@reduxjs/toolkit';
import { savePushToken } from './actions';

export interface DeviceState {
  /** The device's address for push notifications; empty before its first registration. */
  token: string;
}

const initialState: DeviceState = { token: '' };

export const deviceReducer = createReducer(initialState, (builder) =>
  builder.addCase(savePushToken, (_state, { payload }) => ({ token: payload })),
);
