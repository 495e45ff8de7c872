import { createAction } from '@reduxjs/toolkit';

/** The bar's refresh button: loads the calendar anew, or says that the phone is offline. */
export const refreshCalendarTap = createAction('REFRESH_CALENDAR_TAP');
