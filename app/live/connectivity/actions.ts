import { createAction } from '@reduxjs/toolkit';
import type { Connection } from '@/platform/connectivity/types';

/** The phone went online (true) or offline. */
export const connectivityChange = createAction<boolean>('CONNECTIVITY_CHANGE');
export const changeConnectionType = createAction('CHANGE_CONNECTION_TYPE', ({ type }: Connection) => ({
  payload: { type },
}));
export const saveConnectivityState = createAction('SAVE_CONNECTIVITY_STATE', (isOnline: boolean) => ({
  payload: { connectivityInfo: isOnline },
}));
