import { createReducer } from '@reduxjs/toolkit';
import { deleteClientFromClientsList } from '@/base/account/actions';
import { appendPage } from '@/base/effects/appendPage';
import { getAvailableFilter, type ClientListFilter, type ClientType } from './filterModel';
import * as actions from './listActions';
import type { ClientRecord } from './model';

export interface ClientListState {
  /** Of the last search for a name; empty when there was none. */
  searchTerm: string;
  searchList: ClientRecord[];
  onSearch: boolean;
  /** As edited in the filter screens, and as it is in force. */
  filter: ClientListFilter;
  appliedFilter: ClientListFilter;
  /** Null before the first search or filter. */
  filterTotalFromServer: number | null;
  showClientTypeMenu: boolean;
}

const noFilter: ClientListFilter = {
  location: null,
  trainer: null,
  tag: null,
  program: null,
  group: null,
  purchase: null,
  view: 'activeClient',
};

const initialState: ClientListState = {
  searchTerm: '',
  searchList: [],
  onSearch: false,
  filter: noFilter,
  appliedFilter: noFilter,
  filterTotalFromServer: null,
  showClientTypeMenu: false,
};

/** Filters that make no sense for the new type are dropped. */
const withType = (filter: ClientListFilter, view: ClientType): ClientListFilter => ({
  ...Object.fromEntries(getAvailableFilter(view).flatMap((kind) => (kind in filter ? [[kind, filter[kind]]] : []))),
  view,
});

export const PAGE = 30;

/** Further pages load anew. */
export const storedClientList = ({
  showClientTypeMenu: _isShown,
  searchList,
  ...state
}: ClientListState): Partial<ClientListState> => ({ ...state, searchList: searchList.slice(0, PAGE) });

export const clientListReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(actions.searchList, (state, { payload }) => {
      state.searchList = payload.data;
      state.filterTotalFromServer = payload.total;
    })
    .addCase(actions.appendSearchList, (state, { payload }) => {
      state.searchList = appendPage(state.searchList, payload.data);
      state.filterTotalFromServer = payload.total;
    })
    .addCase(deleteClientFromClientsList, (state, { payload }) => {
      if (state.searchList.some(({ id }) => id === payload.id))
        state.searchList = state.searchList.filter(({ id }) => id !== payload.id);
    })
    .addCase(actions.cleanSearchList, (state) => ({
      ...state,
      searchList: [],
      searchTerm: '',
      filterTotalFromServer: null,
    }))
    .addCase(actions.updateClientType, (state, { payload: { clientType } }) => {
      state.filter = withType(state.filter, clientType);
      state.appliedFilter = withType(state.appliedFilter, clientType);
    })
    .addCase(actions.applyFilter, (state) => {
      state.appliedFilter = state.filter;
    })
    .addCase(actions.copyAppliedFilterToTempFilter, (state) => {
      state.filter = state.appliedFilter;
    })
    .addCase(actions.clearFilter, (state) => {
      state.filter = { ...noFilter, view: state.appliedFilter.view };
    })
    .addCase(actions.updateFilterByType, (state, { payload: { filterType, item } }) => {
      state.filter = { ...state.filter, [filterType]: item };
    })
    .addCase(actions.resetAppliedSearchAndFilter, () => initialState)
    .addCase(actions.updateSearchTerm, (state, { payload: { searchTerm } }) => {
      state.searchTerm = searchTerm;
      // That nobody was found by the last name says nothing about this one.
      if (searchTerm !== '' && state.searchList.length === 0) state.filterTotalFromServer = null;
    })
    .addCase(actions.toggleOnSearch, (state, { payload }) => ({ ...state, ...payload }))
    .addCase(actions.toggleClientTypeMenu, (state, { payload }) => ({ ...state, ...payload })),
);
