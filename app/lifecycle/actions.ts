import { createAction } from '@reduxjs/toolkit';
import type { Action } from '../core/epic';
import type { AppStateText } from '../platform/appState/types';

/** The app's logic has started; the stored state may not be back yet. */
export const firstRun = createAction('FIRST_RUN');
/** The app came to the front, or left it. */
export const appStateChanged = createAction('APP_STATE_CHANGED', (nextAppState: AppStateText) => ({
  payload: { nextAppState },
}));
/** Loads everything anew. */
export const startFullRefresh = createAction('APP_STATE_START_FULL_REFRESH');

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
