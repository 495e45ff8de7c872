import { createAction } from '@reduxjs/toolkit';
import type { UnitsChange } from './units';

/** What several features send or hear. Each feature's own actions stand in its `actions.ts`. */

/** Signed out: the slices that hold the user's data begin anew. With the user's id, their unfinished work can wait. */
export const clearData = createAction<number | undefined>('CLEAR_DATA');
/** Drops the cached permissions of the signed-in trainer. */
export const clearCached = createAction('CLEAR_CACHED');

/** A sign-in is complete: its account and tokens are in the store. */
export const appLoggedIn = createAction<unknown>('APP_LOGGED_IN');
/** The type text is misspelt since ever; stored logs rely on it. */
export const userSettingsChanged = createAction<unknown>('USER_SETTNGS_CHANGED');
/**
 * What was loaded in the former units reads as another weight or length from now on: it is forgotten, or
 * converted where somebody may be at work on it.
 */
export const unitsChanged = createAction<UnitsChange>('UNITS_CHANGED');
/** Of a message's attachment the whole item is given: its message goes, too. */
export const cancelUpload = createAction<{ id: number; fileInfo?: { messageID?: number | string } }>('CANCEL_UPLOAD');
export const retryUpload = createAction<{ id: number }>('RETRY_UPLOAD');
export const calendarUpdated = createAction('CALENDAR_UPDATED');

/** Every stored slice is back. */
export const appRehydrateFinished = createAction('persistor_callback/QL_APP_REHYDRATE_FINISHED');

/** The answer of an effect that has nothing to change. No reducer handles it. */
export const noOp = createAction('NO_OP');
