import { createAction } from '@reduxjs/toolkit';

/** Loads everything anew. */
export const startFullRefresh = createAction('APP_STATE_START_FULL_REFRESH');

/** From the splash screen: chooses where the user lands. */
export const navigateFirstScreen = createAction('PICK_FIRST_SCREEN');
/** The same choice, without looking for a sign-in that an older app left. */
export const navigateDefaultScreen = createAction('SET_DEFAULT_SCREEN');
