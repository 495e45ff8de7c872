import { createReducer } from '@reduxjs/toolkit';
import { registerPush } from '../actions';
import { saveReminder } from './actions';
import type { ReminderItem } from './model';

export interface ReminderState {
  /** The reminders that wait on this phone. */
  data: ReminderItem[];
}

export const reminderReducer = createReducer<ReminderState>({ data: [] }, (builder) =>
  builder
    .addCase(saveReminder, (_state, { payload }) => payload)
    // Until notifications are allowed an iPhone keeps none. The next load of the calendar plans them all anew.
    .addCase(registerPush, () => ({ data: [] })),
);
