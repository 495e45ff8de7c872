import { createAction } from '@reduxjs/toolkit';
import type { ClientListFilter, ClientType, FilterKind } from './filterModel';
import type { ClientRecord } from './model';

const page = (data: ClientRecord[], total: number) => ({ payload: { data, total } });

/** The clients that a search for a name, or a filter, found. */
export const searchList = createAction('CLIENT_LIST_ADD_SEARCH_LIST', page);
export const appendSearchList = createAction('CLIENT_LIST_APPEND_SEARCH_LIST', page);
export const updateSearchTerm = createAction('CLIENT_LIST_UPDATE_SEARCH_TERM', (searchTerm: string) => ({
  payload: { searchTerm },
}));
export const cleanSearchList = createAction('CLIENT_LIST_SEARCH_CLEAN');
/** Whether the tab shows what was found in place of the trainer's own clients. */
export const toggleOnSearch = createAction('CLIENT_LIST_TOGGLE_ON_SEARCH', (onSearch: boolean) => ({
  payload: { onSearch },
}));

export const updateClientType = createAction('CLIENT_LIST_UPDATE_CLIENT_TYPE', (clientType: ClientType) => ({
  payload: { clientType },
}));
/** The edited filter comes into force. */
export const applyFilter = createAction('CLIENT_LIST_STORE_APPLY_FILTER');
export const resetAppliedSearchAndFilter = createAction('CLIENT_LIST_RESET_APPLIED_SEARCH_AND_FILTER');
export const updateFilterByType = createAction(
  'CLIENT_LIST_UPDATE_FILTER_BY_TYPE',
  <Kind extends FilterKind>(filterType: Kind, item: ClientListFilter[Kind]) => ({ payload: { filterType, item } }),
);
/** Leaves only the client type to the edited filter. */
export const clearFilter = createAction('CLIENT_LIST_CLEAN_FILTER');
export const copyAppliedFilterToTempFilter = createAction('CLIENT_LIST_COPY_APPLIED_FILTER');

export const toggleClientTypeMenu = createAction('CLIENT_LIST_TOGGLE_CLIENT_TYPE_MENU', (isShown: boolean) => ({
  payload: { showClientTypeMenu: isShown },
}));
