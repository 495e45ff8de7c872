import { createAction } from '@reduxjs/toolkit';

// The outside activity tracker

/** Finds out whether the user's tracker wants to be connected again. */
export const getFitbitBannerInfo = createAction('GET_FITBIT_BANNER_INFO');
export const saveFitbitBannerInfo = createAction('SAVE_FITBIT_BANNER_INFO', (displayFitbitBanner: boolean) => ({
  payload: { displayFitbitBanner },
}));
/** Until the next full refresh. */
export const dismissFitbitBanner = createAction('DISMISS_FITBIT_BANNER');
export const openFitbitConnectionScreen = createAction('OPEN_FITBIT_CONNECTION_SCREEN');

const withTime = (lastSyncedAt: string) => ({ payload: { lastSyncedAt } });
/** Lets the service fetch what is new. */
export const syncFitbit = createAction('SYNC_FITBIT');
export const getFitbitLastSyncedDate = createAction('GET_FITBIT_LAST_SYNCED_DATE');
export const storeGetFitbitSyncedDate = createAction('STORE_GET_FITBIT_SYNCED_DATE', withTime);

// The outside scales

export const syncWithings = createAction('SYNC_WITHINGS');
export const getWithingsLastSyncedDate = createAction('GET_WITHINGS_LAST_SYNCED_DATE');
export const storeGetWithingsSyncedDate = createAction('STORE_GET_WITHINGS_SYNCED_DATE', withTime);
/** Opens the page that links them, or ends the link. */
export const openWithingsPage = createAction<'link' | 'unlink'>('OPEN_WITHINGS_PAGE');
/** Opens the page that ends the link, after a question. */
export const disconnectWithings = createAction('DISCONNECT_WITHINGS');

// The outside food diary

export const syncMfp = createAction('SYNC_MFP');
export const mfpGetStatus = createAction('MFP_GET_STATUS');
/** Opens the diary's meals to the service, or closes them. */
export const enableMfpDiaryShare = createAction('ENABLE_MFP_DIARY_SHARE', (diaryShare: boolean) => ({
  payload: { diaryShare },
}));

// Where a client writes down what they eat

/** Opens the page in the phone's browser that links the account. */
export const openFitbitConnectWebView = createAction('OPEN_FITBIT_CONNECT_WEBVIEW');
export const openMFPConnectWebView = createAction('OPEN_MFP_CONNECT_WEBVIEW');
