import { createAction } from '@reduxjs/toolkit';

/** Cancels every daily reminder on this phone. */
export const removeAll = createAction('REMINDER_REMOVE_ALL');
