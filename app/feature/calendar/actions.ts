import { createAction } from '@reduxjs/toolkit';

/** The bar's refresh button: loads the calendar anew, or says that the phone is offline. */
export const refreshCalendarTap = createAction('REFRESH_CALENDAR_TAP');

export interface MoveRequest {
  type: string;
  id: number;
  /** Days as "YYYY-MM-DD". */
  date: string;
  newDate: string;
  showInfoBlock?: boolean;
}
/** Asks to move an item to another day. */
export const moveItem = createAction<MoveRequest>('MOVE_ITEM');
