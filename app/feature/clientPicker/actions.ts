import { createAction } from '@reduxjs/toolkit';
import type { ClientRecord } from '@/feature/clients/model';

// What a search for the recipient of a message, a group's new member or an appointment's client has found.

export const saveClients = createAction('SAVE_CLIENTS', (clients: ClientRecord[] = [], total = clients.length) => ({
  payload: { clients, total },
}));
export const appendClients = createAction('APPEND_CLIENTS', (clients: ClientRecord[] = []) => ({
  payload: { clients },
}));
export const clearClients = createAction('CLEAR_CLIENTS');
export const clientPickerInProgress = createAction('CLIENTS_IN_PROGRESS', (inProgress: boolean) => ({
  payload: { inProgress },
}));
export const updateClientSearch = createAction('UPDATE_CLIENT_SEARCH', (search: string) => ({ payload: { search } }));
