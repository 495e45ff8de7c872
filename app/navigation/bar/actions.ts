import { createAction } from '@reduxjs/toolkit';

export const calendarActionsVisible = createAction('CALENDAR_ACTIONS_VISIBLE', (calendarActions: boolean) => ({
  payload: { calendarActions },
}));
