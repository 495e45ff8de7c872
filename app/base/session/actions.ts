import { createAction } from '@reduxjs/toolkit';

/** Without `cachedUserId` the last client is forgotten. */
export const saveSessionUser = createAction(
  'SAVE_SESSION_USER',
  (userid: number | null, type: string | null, cachedUserId?: number) => ({ payload: { userid, type, cachedUserId } }),
);
export const openSession = createAction('OPEN_SESSION', (userid: number, type: string) => ({
  payload: { userid, type },
}));

/** The trainer leaves the client's account. */
export const closeSession = createAction('CLOSE_SESSION', (cachedUserId?: number) => ({ payload: { cachedUserId } }));
