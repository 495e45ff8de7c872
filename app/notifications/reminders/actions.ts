import { createAction } from '@reduxjs/toolkit';
import type { ReminderItem } from './model';

/** The reminders that now wait on this phone. */
export const saveReminder = createAction<{ data: ReminderItem[] }>('SAVE_REMINDER');
/** Cancels every daily reminder on this phone. */
export const removeAll = createAction('REMINDER_REMOVE_ALL');
