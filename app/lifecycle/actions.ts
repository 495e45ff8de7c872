import { createAction } from '@reduxjs/toolkit';
import type { Action } from '@/base/effects/epic';
import type { AppStateText } from '@/platform/appState/types';
import type { CrashRestartRecord } from './crashGuard';
import type { Occasion } from './model';

/** The app's logic runs: the stored state is back, and effects have heard of all that was done since the start. */
export const firstRun = createAction('FIRST_RUN');
/** The app came to the front, or left it. */
export const appStateChanged = createAction('APP_STATE_CHANGED', (nextAppState: AppStateText) => ({
  payload: { nextAppState },
}));
type FullOccasion = Extract<Occasion, 'start' | 'hours'>;
/** Loads everything anew. */
export const startFullRefresh = createAction('APP_STATE_START_FULL_REFRESH', (occasion: FullOccasion = 'hours') => ({
  payload: { occasion },
}));

/** From the splash screen: chooses where the user lands. */
export const navigateFirstScreen = createAction('PICK_FIRST_SCREEN');
/** The same choice, without looking for a sign-in that an older app left. */
export const navigateDefaultScreen = createAction('SET_DEFAULT_SCREEN');

/** Holds an action back until the stored state is there. */
export const waitForRehydrate = createAction<Action>('WAIT_REHYDRATE');
/** Tells the phone's own extensions of a change of the user's data. */
export const updateSharedPrefs = createAction('sharedgroup/UPDATE_SHARED_PREFS');
/** The sign-in of an older app was looked for: once per installation. */
export const upgradeTitanium = createAction('UPGRADE_TITANIUM');

// What a change of the app's state asks for.

export const fullRefreshApp = createAction('APP_STATE_FULL_REFRESH_APP', (occasion: FullOccasion = 'hours') => ({
  payload: { occasion },
}));
export const resumeApp = createAction('APP_STATE_RESUME');
export const shortResumeApp = createAction('APP_STATE_SHORT_RESUME');
export const AppToBackground = createAction('APP_STATE_TO_BACKGROUND');
export const saveBackgroundTime = createAction<{ backgroundTime: string; currentAppState: AppStateText }>(
  'SAVE_BACKGROUND_TIME',
);

// Sessions: a new one begins after half an hour without the app.

export const sessionCheckIn = createAction('APP_STATE_SESSION_CHECK_IN');
export const sessionCheckOut = createAction('APP_STATE_SESSION_CHECK_OUT');
export const saveSessionTimeStamp = createAction('SAVE_SESSION_TIMESTAMP', (sessionTimeStamp: string) => ({
  payload: { sessionTimeStamp },
}));
export const userSetSessionCount = createAction('USER_SET_SESSIONCOUNT');
export const storeUserSessionCount = createAction('STORE_USER_SESSION_COUNT', (userId: number) => ({
  payload: { userId },
}));

/** Signs the user in again whose state had to be thrown away. */
export const recoverFromError = createAction<CrashRestartRecord>('RECOVER_FROM_ERROR');
