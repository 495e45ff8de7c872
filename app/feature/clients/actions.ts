import { createAction } from '@reduxjs/toolkit';
import type { ClientListFilter, ClientType, FilterKind } from './filterModel';

/** Shows trainers with more rights their own clients first. */
export const initClientFilter = createAction('CLIENT_FILTER_INIT');
/** Forgets what the list was searched and filtered by. */
export const refreshClientFilter = createAction('CLIENT_FILTER_REFRESH');
/** An empty name ends the search. */
export const searchClientByName = createAction('CLIENT_LIST_SEARCH_NAME', (name: string) => ({ payload: { name } }));
/** The list was pulled, or is too old. */
export const refreshClientList = createAction('CLIENT_LIST_REFRESH');
/** The trainer's own clients, and what a filter found if one is in force. */
export const reloadClientList = createAction('USER_REFRESH_CLIENT_LIST');
/** The trainer's own clients. */
export const refreshActiveClientList = createAction('USER_REFRESH_ACTIVE_CLIENT_LIST');
/** Loads what the filter in force asks for. */
export const fetchFilterToClientList = createAction('CLIENT_LIST_FETCH_CLIENTS_BY_FILTER');
export const fetchMoreFilterToClientList = createAction('CLIENT_LIST_FETCH_MORE_CLIENTS_BY_FILTER');
/** Changes the edited filter from one of its pickers. */
export const addFilter = createAction(
  'CLIENT_LIST_ADD_FILTER',
  <Kind extends FilterKind>(filterType: Kind, item: ClientListFilter[Kind]) => ({ payload: { filterType, item } }),
);
/** The edited filter comes into force, and the list follows. */
export const applyFilterToClientList = createAction('CLIENT_LIST_APPLY_FILTER');
export const applyClientTypeToClientList = createAction('CLIENT_LIST_APPLY_CLIENT_TYPE', (clientType: ClientType) => ({
  payload: { clientType },
}));
export const openClientFilter = createAction('CLIENT_FILTER_OPEN');

/** Back to the trainer's own clients. */
export const clearClientSearch = createAction('CLIENT_LIST_CLEAR_SEARCH');
