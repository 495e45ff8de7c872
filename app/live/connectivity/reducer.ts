import { createReducer } from '@reduxjs/toolkit';
import type { ConnectionType } from '@/platform/connectivity/types';
import { changeConnectionType, saveConnectivityState } from './actions';

/** What screens read. An effect that is about to send asks the phone itself. */
export interface ConnectivityState {
  /** Whether the phone is online. */
  connectivityInfo: boolean;
}
/** Empty until the phone has told through what it is online. */
export interface ConnectionTypeState {
  type?: ConnectionType;
}

export const connectivityReducer = createReducer<ConnectivityState>({ connectivityInfo: true }, (builder) => {
  builder.addCase(saveConnectivityState, (_, { payload }) => payload);
});

export const connectionTypeReducer = createReducer<ConnectionTypeState>({}, (builder) => {
  builder.addCase(changeConnectionType, (_, { payload }) => payload);
});
