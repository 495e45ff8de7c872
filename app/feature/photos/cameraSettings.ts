/*
 * Keeps camera settings for each user, storing a change on top of what was there before.
 */
import { createAction, createReducer } from '@reduxjs/toolkit';
import type { RootState } from '@/root/types';

export interface CameraSettings {
  /** Seconds until the picture is taken; 0 takes it at once. */
  timerDuration: number;
  front: boolean;
  /** Lines to stand by. */
  guides: boolean;
}
/** By user. */
export type CameraSettingsState = Record<number, CameraSettings>;

export const TIMERS = [0, 3, 10] as const;

const defaultSettings: CameraSettings = { timerDuration: 0, front: true, guides: true };

export const cameraSettings = createAction('CAMERA_SETTINGS', (userid: number, settings: Partial<CameraSettings>) => ({
  payload: { userid, settings },
}));

export const cameraSettingsReducer = createReducer<CameraSettingsState>({}, (builder) =>
  builder.addCase(cameraSettings, (state, { payload: { userid, settings } }) => {
    // Later spreads win: for a user with a timer of 3, a change of `{ front: false }` keeps the 3.
    // The defaults fill whatever neither of the others names.
    state[userid] = { ...defaultSettings, ...state[userid], ...settings };
  }),
);

/**
 * Users without an entry share one default object, so repeated calls return the same reference.
 */
export const cameraSettingsOf = (state: RootState, userID: number) => state.cameraSettings[userID] ?? defaultSettings;
