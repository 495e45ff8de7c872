import { createReducer } from '@reduxjs/toolkit';
import { saveReminder } from './actions';
import type { ReminderItem } from './model';

export interface ReminderState {
  /** The reminders that wait on this phone. */
  data: ReminderItem[];
}

export const reminderReducer = createReducer<ReminderState>({ data: [] }, (builder) =>
  builder.addCase(saveReminder, (_state, { payload }) => payload),
);
