import { createAction } from '@reduxjs/toolkit';

export const showSessionProgress = createAction('SESSION_ACTIVITY_INDICATOR', (inProgress: boolean) => ({
  payload: { inProgress },
}));
/** Without `cachedUserId` the last client is forgotten. */
export const saveSessionUser = createAction(
  'SAVE_SESSION_USER',
  (userid: number | null, type: string | null, cachedUserId?: number) => ({ payload: { userid, type, cachedUserId } }),
);
export const openSession = createAction('OPEN_SESSION', (userid: number, type: string) => ({
  payload: { userid, type },
}));

export const setClientContext = createAction('SET_CLIENT_CONTEXT', (clientID: number | null = null) => ({
  payload: { clientID },
}));
export const removeClientContext = createAction('REMOVE_CLIENT_CONTEXT');
/** These two are the answers to the two above; screens don't send them. */
export const updateClientContext = createAction('UPDATE_CLIENT_CONTEXT', (clientID: number | null) => ({
  payload: { clientID },
}));
export const clearClientContext = createAction('CLEAR_CLIENT_CONTEXT');

/** The trainer leaves the client's account. */
export const closeSession = createAction('CLOSE_SESSION', (cachedUserId?: number) => ({ payload: { cachedUserId } }));
