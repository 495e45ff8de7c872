import { createReducer } from '@reduxjs/toolkit';
import { clearCached } from '@/core/actions';
import {
  saveUserLocations,
  storeClientSummary,
  storeUserConsulation,
  storeUserPermission,
  updateToken,
  userDocument,
} from './actions';
import type { AccountState } from './model';

const initialState: AccountState = {
  userLocations: [],
  userPermissions: {},
  userConsulation: {},
  clientSummary: {},
};

/** Earlier versions kept the trainer's clients here: each start had to read them first. */
export const storedAccount = ({
  clients: _clients,
  ...account
}: AccountState & { clients?: unknown }): Partial<AccountState> => account;

export const userReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(userDocument, (state, { payload }) => ({ ...state, ...payload }))
    .addCase(updateToken, (state, { payload }) => {
      state.token = payload.token;
    })
    .addCase(saveUserLocations, (state, { payload }) => {
      state.userLocations = payload;
    })
    .addCase(storeUserPermission, (state, { payload: { id, data } }) => {
      state.userPermissions[id] = { ...state.userPermissions[id], ...data };
    })
    .addCase(storeUserConsulation, (state, { payload }) => {
      state.userConsulation[payload.userID] = payload.consultation;
    })
    .addCase(storeClientSummary, (state, { payload }) => {
      state.clientSummary[payload.clientID] = payload.clientSummary;
    })
    .addCase(clearCached, (state) => {
      // An empty record in place of another would have the whole account stored anew.
      if (Object.keys(state.userPermissions).length > 0) state.userPermissions = {};
    }),
);
