import { createAction } from '@reduxjs/toolkit';

/** Without `cachedUserId` the last client is forgotten. */
export const saveSessionUser = createAction(
  'SAVE_SESSION_USER',
  (userid: number | null, type: string | null, cachedUserId?: number) => ({ payload: { userid, type, cachedUserId } }),
);
/** The pages above the main screen close with it. `discardsWork`: the trainer has agreed that what is half done there goes. */
export const openSession = createAction('OPEN_SESSION', (userid: number, type: string, discardsWork = false) => ({
  payload: { userid, type, discardsWork },
}));

/** The trainer leaves the client's account. */
export const closeSession = createAction('CLOSE_SESSION', (cachedUserId?: number) => ({ payload: { cachedUserId } }));
