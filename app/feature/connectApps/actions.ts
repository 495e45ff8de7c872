import { createAction } from '@reduxjs/toolkit';

/** Finds out whether the user's tracker wants to be connected again. */
export const getFitbitBannerInfo = createAction('GET_FITBIT_BANNER_INFO');
