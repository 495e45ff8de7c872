import { createReducer } from '@reduxjs/toolkit';
import type { AppStateText } from '@/platform/appState/types';
import { saveBackgroundTime, saveSessionTimeStamp, storeUserSessionCount } from './actions';

export interface AppStateState {
  /** As recorded last; empty before the first start has ended. */
  currentAppState: AppStateText | '';
  /** When it was recorded, with the offset from UTC. */
  backgroundTime?: string;
  /** The last check-in or check-out, in local time. */
  sessionTimeStamp: string | null;
}
const initialState: AppStateState = { currentAppState: '', sessionTimeStamp: null };

export const appStateReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(saveBackgroundTime, (state, { payload }) => ({ ...state, ...payload }))
    .addCase(saveSessionTimeStamp, (state, { payload }) => ({ ...state, ...payload })),
);

/** By user, but only of the one who was counted last. */
export type SessionCountState = Record<number, number>;

export const sessionCountReducer = createReducer<SessionCountState>({}, (builder) =>
  builder.addCase(storeUserSessionCount, (state, { payload: { userId } }) => ({ [userId]: (state[userId] ?? 0) + 1 })),
);
