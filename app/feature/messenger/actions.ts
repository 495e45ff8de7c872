import { createAction } from '@reduxjs/toolkit';

/** The client's private thread with the trainer. */
export const savePmThread = createAction('MESSENGER_SAVE_PM_THREAD', (pmThread: object) => ({ payload: { pmThread } }));
/** Loads the thread list anew from its start. */
export const refreshMessengerThreads = createAction('REFRESH_MESSENGER_THREADS');
