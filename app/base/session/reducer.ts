import { createReducer } from '@reduxjs/toolkit';
import { deleteClientFromClientsList } from '@/base/account/actions';
import { clearClientContext, saveSessionUser, showSessionProgress, updateClientContext } from './actions';
import type { ClientContextState, SessionState } from './model';

export const sessionReducer = createReducer<SessionState>({ inProgress: false }, (builder) =>
  builder
    .addCase(showSessionProgress, (state, { payload }) => ({ ...state, ...payload }))
    .addCase(saveSessionUser, (state, { payload }) => ({ ...state, ...payload }))
    .addCase(deleteClientFromClientsList, (state, { payload: { id } }) => {
      // An open account is left first, and forgotten with that.
      if (state.cachedUserId === id && !state.userid) state.cachedUserId = null;
    }),
);

const noContext: ClientContextState = { clientID: null };

export const clientContextReducer = createReducer(noContext, (builder) =>
  builder
    .addCase(updateClientContext, (state, { payload }) => ({ ...state, ...payload }))
    .addCase(clearClientContext, () => noContext)
    // The context wins over the session: what is saved in the new one must not go to the client before.
    .addCase(saveSessionUser, () => noContext),
);
