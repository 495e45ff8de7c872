import { createReducer } from '@reduxjs/toolkit';
import { deleteClientFromClientsList } from '@/base/account/actions';
import { saveSessionUser } from './actions';
import type { SessionState } from './model';

export const sessionReducer = createReducer<SessionState>({}, (builder) =>
  builder
    .addCase(saveSessionUser, (state, { payload }) => ({ ...state, ...payload }))
    .addCase(deleteClientFromClientsList, (state, { payload: { id } }) => {
      // An open account is left first, and forgotten with that.
      if (state.cachedUserId === id && !state.userid) state.cachedUserId = null;
    }),
);
