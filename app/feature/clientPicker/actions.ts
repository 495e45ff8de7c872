import { createAction } from '@reduxjs/toolkit';
import type { ClientRecord } from '@/feature/clients/model';

// The search for the recipient of a message, a group's new member or an appointment's client. All pickers share what it
// finds: the newest search counts.

/** Searches by name, once the user pauses. */
export const searchClients = createAction(
  'UPDATE_CLIENTS_LIST',
  (search: string, view = 'activeClient', sort = 'name', start = 0, count = 20) => ({
    payload: { search, view, sort, start, count },
  }),
);
/** The same among all who can get a message, trainers too. `searchMoreClients` goes on with it. */
export const updateNewMessageUsers = createAction('UPDATE_NEW_MESSAGE_USERS', ({ search }: { search: string }) => ({
  payload: { search },
}));
export const searchMoreClients = createAction('SEARCH_MORE_CLIENTS');

// What it has found.

export const saveClients = createAction('SAVE_CLIENTS', (clients: ClientRecord[] = [], total = clients.length) => ({
  payload: { clients, total },
}));
export const appendClients = createAction('APPEND_CLIENTS', (clients: ClientRecord[] = []) => ({
  payload: { clients },
}));
export const clearClients = createAction('CLEAR_CLIENTS');
export const updateClientSearch = createAction('UPDATE_CLIENT_SEARCH', (search: string) => ({ payload: { search } }));
