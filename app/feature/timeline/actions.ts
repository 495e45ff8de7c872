import { createAction } from '@reduxjs/toolkit';

/** Something was added to the notification centre: the timeline and the bell follow. */
export const refreshOverviewData = createAction('REFRESH_OVERVIEW_DATA');
