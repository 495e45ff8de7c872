import { createAction } from '@reduxjs/toolkit';

/** Finds out whether the user's tracker wants to be connected again. */
export const getFitbitBannerInfo = createAction('GET_FITBIT_BANNER_INFO');
export const saveFitbitBannerInfo = createAction('SAVE_FITBIT_BANNER_INFO', (displayFitbitBanner: boolean) => ({
  payload: { displayFitbitBanner },
}));
/** Until the next full refresh. */
export const dismissFitbitBanner = createAction('DISMISS_FITBIT_BANNER');
export const openFitbitConnectionScreen = createAction('OPEN_FITBIT_CONNECTION_SCREEN');
