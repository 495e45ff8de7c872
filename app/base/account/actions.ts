import { createAction } from '@reduxjs/toolkit';
import type { ClientRecord } from '@/feature/clients/model';
import type { ClientSummary } from '@/feature/summary/model';
import type { AccountState, Token, UserLocation, UserPermission } from './model';

/** Lays a sign-in answer, or a part of it, over the account. */
export const userDocument = createAction<Partial<AccountState>>('USER_DATA');
export const updateToken = createAction('USER_UPDATE_TOKEN', (token: Token) => ({ payload: { token } }));
/** Asks the server to end the access token, so that the next request has to renew it. */
export const expireToken = createAction('EXPIRE_TOKEN');
export const saveClientsList = createAction<ClientRecord[]>('SAVE_CLIENTS_LIST');
export const deleteClientFromClientsList = createAction('DELETE_CLIENT_FROM_CLIENTS_LIST', (id: number) => ({
  payload: { id },
}));
export const saveUserLocations = createAction<UserLocation[]>('SAVE_USER_LOCATIONS');
export const storeUserPermission = createAction<{ id: number; data: Partial<UserPermission> }>('STORE_USER_PERMISSION');
export const storeUserConsulation = createAction(
  'STORE_USER_CONSULATION',
  (userID: number, consultation: string | null) => ({ payload: { userID, consultation } }),
);
export const storeClientSummary = createAction(
  'STORE_CLIENT_SUMMARY',
  (clientID: number, clientSummary: ClientSummary) => ({ payload: { clientID, clientSummary } }),
);

/** Signs out here and on the server. */
export const logoutUser = createAction('LOGOUT_USER');
/** Signs out on this device only: a saved account is signed in again right after. */
export const logoutClearUserData = createAction('LOGOUT_CLEAR_USER_DATA');
