import { debounceTime, EMPTY, mergeMap, of } from 'rxjs';
import * as User from '@/base/account/selectors';
import { showInfo } from '@/base/alerts/actions';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { loadPages } from '@/base/pagedList/loadPages';
import { refreshUserProfiles } from '@/feature/profile/actions';
import { backTo, navigateBack } from '@/navigation/actions';
import { watchTop } from '@/navigation/watchTop';
import type { AppEpic } from '@/root/types';
import { dialogs } from '@/ui/texts/dialogs';
import * as actions from '../actions';
import { formatPayloadFromFilter } from '../filterRows';
import { pickers } from '../filterPickers';
import * as slice from '../listActions';
import { PAGE } from '../listReducer';
import { FOUND_CLIENTS } from '../model';
import { appliedClientType, appliedFilter, onActiveClientList } from '../selectors';

const TYPING_PAUSE = 500;

/** A search for a name, or the list of a filter: both fill the same rows. */
const loadClients = loadPages({
  on: [
    slice.updateSearchTerm,
    actions.fetchFilterToClientList,
    actions.fetchMoreFilterToClientList,
    actions.reloadClientList,
  ],
  stopOn: [actions.clearClientSearch, slice.resetAppliedSearchAndFilter],
  // Also inside a client's account these are the trainer's.
  userID: User.signedInId,
  name: () => FOUND_CLIENTS,
  wish: (action, state) => {
    const { searchTerm, onSearch, filterTotalFromServer: total, searchList } = state.clientList;
    const view = appliedClientType(state);
    const query = searchTerm === '' ? { ...formatPayloadFromFilter(appliedFilter(state)), view } : { searchTerm, view };
    if (actions.fetchMoreFilterToClientList.match(action))
      return onSearch && searchList.length < (total ?? 0) ? { query, start: searchList.length, count: PAGE } : null;
    // As long as what it replaces: who has scrolled down finds the same place again.
    if (actions.reloadClientList.match(action))
      return onSearch ? { query, start: 0, count: Math.max(searchList.length, PAGE) } : null;
    const isWanted = slice.updateSearchTerm.match(action) ? searchTerm !== '' : !onActiveClientList(state);
    return isWanted ? { query, start: 0, count: PAGE } : null;
  },
  ask: ({ query, start, count }, { userService }) => {
    const wanted = { ...query, sort: 'name', start, count };
    return 'searchTerm' in wanted ? userService.find$(wanted) : userService.getClientsList$(wanted);
  },
  arrived: ({ users, total }, { start }) => [(start > 0 ? slice.appendSearchList : slice.searchList)(users, total)],
  failed: () => [showInfo(dialogs.error, dialogs.errorRetrieve)],
});

const searchByName: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.searchClientByName),
    debounceTime(TYPING_PAUSE),
    checkConnectionBefore(({ payload: { name } }) => {
      if (name === '') return of(actions.fetchFilterToClientList());
      return name.trim() === '' ? EMPTY : of(slice.toggleOnSearch(true), slice.updateSearchTerm(name));
    }),
  );

/** The filter's list takes the place of what was found before. The own clients are at hand. */
const showFiltered: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.fetchFilterToClientList),
    mergeMap(() => [
      actions.clearClientSearch(),
      ...(onActiveClientList(store.getState()) ? [] : [slice.toggleOnSearch(true)]),
    ]),
  );

const refresh: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.refreshClientList),
    mergeMap(() => [refreshUserProfiles(), actions.reloadClientList()]),
  );

const clearSearch: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.clearClientSearch),
    mergeMap(() => [slice.cleanSearchList(), slice.toggleOnSearch(false)]),
  );

const changeFilter: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.addFilter),
    mergeMap(({ payload: { filterType, item } }) => [
      slice.updateFilterByType(filterType, item),
      ...(watchTop(store, ...pickers)() ? [backTo('ClientFilter')] : []),
    ]),
  );

const applyFilter: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.applyFilterToClientList),
    mergeMap(() => [
      ...(watchTop(store, 'ClientFilter')() ? [navigateBack()] : []),
      slice.applyFilter(),
      actions.fetchFilterToClientList(),
    ]),
  );

const changeClientType: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.applyClientTypeToClientList),
    mergeMap(({ payload }) => [slice.updateClientType(payload.clientType), actions.fetchFilterToClientList()]),
  );

/** The list of the Clients tab. */
export const clientListEpic = combineEpics(
  searchByName,
  showFiltered,
  loadClients,
  refresh,
  clearSearch,
  changeFilter,
  applyFilter,
  changeClientType,
);
