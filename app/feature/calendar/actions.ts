import { createAction } from '@reduxjs/toolkit';
import type { TransitionType } from '@/navigation/model';
import type { CalendarDay, CalendarItemKind, ItemID, ItemOnDay } from './model';

/** The bar's refresh button: loads the calendar anew, or says that the phone is offline. */
export const refreshCalendarTap = createAction('REFRESH_CALENDAR_TAP');

/** Opens what a day has one of. */
export interface Opening {
  id: number;
  userID: number;
  date?: string | undefined;
  transitionType?: TransitionType;
  isNavigatedFromGraph?: boolean;
}

export interface MoveRequest extends ItemOnDay {
  /** "YYYY-MM-DD" */
  newDate: string;
  showInfoBlock?: boolean;
  /** What stands on the new day and gives way. */
  replace?: number;
}
/** Asks to move an item to another day. */
export const moveItem = createAction<MoveRequest>('MOVE_ITEM');
/** Moves it between the loaded days, and only there. */
export const calendarMove = createAction<MoveRequest>('MOVE_CALENDAR_ITEM');

/** The days of the loaded window. Without dates the window is forgotten. */
export const calendarData = createAction(
  'CALENDAR_DATA',
  (data: CalendarDay[], startDate?: string, endDate?: string, forceUpdate = false) => ({
    payload: { data, startDate, endDate, forceUpdate },
  }),
);
/** Draws the list anew: a row that was dragged in vain goes back. */
export const calendarForceUpdate = createAction('CALENDAR_FORCE_UPDATE');
/** The service has refused a change: the days are as it last gave them. */
export const calendarUndo = createAction('CALENDAR_UNDO');
/** Loads the window anew. */
export const refreshCalendar = createAction('REFRESH_CALENDAR');
/** The window grows by a week into the past, or into the future. */
export const refreshUpCalendar = createAction('REFRESH_UP_CALENDAR');
export const refreshDownCalendar = createAction('REFRESH_DOWN_CALENDAR');

// The menu that adds things to days, "YYYY-MM-DD".

/** Opens it for today. */
export const menuOpen = createAction('OPEN_ADD_MENU_BUTTON');
export const menuClose = createAction('CLOSE_ADD_MENU_BUTTON');
/** Opens it for this day. */
export const activateAddMenuButton = createAction('ACTIVATE_ADD_MENU_BUTTON', (date: string) => ({
  payload: { date },
}));
export const menuDates = createAction('SET_MENU_DATES', (dates?: string[]) => ({ payload: { dates } }));

/** Drops an item from the loaded days, and only there. */
export const removeCalendarItem = createAction('REMOVE_CALENDAR_ITEM', (id: ItemID, type: CalendarItemKind) => ({
  payload: { id: Number(id), type },
}));
/** Deletes an item, if the user may. */
export const removeCalendarItemWithDaily = createAction<ItemOnDay<CalendarItemKind>>('REMOVE_CALENDAR_ITEM_WITH_DAILY');
export const completeCalendarItem = createAction<ItemOnDay<CalendarItemKind>>('COMPLETE_CALENDAR_ITEM');
