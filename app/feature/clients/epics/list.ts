import {
  concat,
  debounceTime,
  defer,
  EMPTY,
  endWith,
  exhaustMap,
  filter,
  map,
  mergeMap,
  of,
  takeUntil,
  type Observable,
  type OperatorFunction,
} from 'rxjs';
import { showInfo } from '@/base/alerts/actions';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { refreshUserProfiles } from '@/feature/profile/actions';
import { backTo, navigateBack } from '@/navigation/actions';
import { topRoute } from '@/navigation/selectors';
import type { AppEpic, RootState, ServiceRegistry } from '@/root/types';
import { dialogs } from '@/ui/texts/dialogs';
import * as actions from '../actions';
import { formatPayloadFromFilter } from '../filterRows';
import { isPicker } from '../filterPickers';
import * as slice from '../listActions';
import { PAGE } from '../listReducer';
import type { ClientRecord } from '../model';
import { appliedClientType, appliedFilter, onActiveClientList } from '../selectors';

const TYPING_PAUSE = 500;
const { FULL_SCREEN, PULL_REFRESH, LOAD_MORE } = slice.LOADINGTYPE;

interface Found {
  users: ClientRecord[];
  total: number;
}

/** Asks for the clients of the search or the filter that is shown, from this place on. */
function ask(state: RootState, { userService }: ServiceRegistry, start: number): Observable<Found> {
  const { searchTerm } = state.clientList;
  const page = { sort: 'name', start, count: PAGE };
  return searchTerm === ''
    ? userService.getClientsList$({
        ...formatPayloadFromFilter(appliedFilter(state)),
        view: appliedClientType(state),
        ...page,
      })
    : userService.find$({ searchTerm, view: appliedClientType(state), ...page });
}

/** Another list takes the place of the one that is shown or on its way. */
const replaced = (action$: Observable<Action>) =>
  action$.pipe(
    ofAction(actions.fetchFilterToClientList, slice.resetAppliedSearchAndFilter, slice.updateSearchTerm),
    filter((action) => !slice.updateSearchTerm.match(action) || action.payload.searchTerm !== ''),
  );

/** Says what was found, unless another list has been asked for meanwhile: the loading is that one's then. */
const arrive =
  (
    action$: Observable<Action>,
    toAction: (data: ClientRecord[], total: number) => Action,
  ): OperatorFunction<Found, Action> =>
  (found$) =>
    found$.pipe(
      map(({ users, total }) => toAction(users, total)),
      orFail(() => of(showInfo(dialogs.error, dialogs.errorRetrieve))),
      endWith(actions.hideLoading()),
      takeUntil(replaced(action$)),
    );

const searchByName: AppEpic = (action$, store, services) =>
  action$.pipe(
    ofAction(actions.searchClientByName),
    debounceTime(TYPING_PAUSE),
    checkConnectionBefore(({ payload: { name } }) => {
      if (name === '') return of(actions.fetchFilterToClientList(), slice.updateSearchTerm(''));
      if (name.trim() === '') return EMPTY;
      return concat(
        of(actions.showLoading(FULL_SCREEN), slice.toggleOnSearch(true), slice.updateSearchTerm(name)),
        defer(() => ask(store.getState(), services, 0)).pipe(arrive(action$, slice.searchList)),
      );
    }),
  );

const fetchByFilter: AppEpic = (action$, store, services) =>
  action$.pipe(
    ofAction(actions.fetchFilterToClientList),
    mergeMap(() => {
      const { isLoading, isLoadingMore } = store.getState().clientList;
      // The loading of the list that was replaced just now.
      const replaced = isLoading || isLoadingMore ? [actions.hideLoading()] : [];
      if (onActiveClientList(store.getState())) return [...replaced, actions.clearClientSearch()];
      return concat(
        of(...replaced, actions.showLoading(FULL_SCREEN), actions.clearClientSearch(), slice.toggleOnSearch(true)),
        defer(() => ask(store.getState(), services, 0)).pipe(arrive(action$, slice.searchList)),
      );
    }),
  );

const fetchMore: AppEpic = (action$, store, services) =>
  action$.pipe(
    ofAction(actions.fetchMoreFilterToClientList),
    exhaustMap(() => {
      const { onSearch, filterTotalFromServer, searchList } = store.getState().clientList;
      if (!onSearch || (filterTotalFromServer ?? 0) <= searchList.length) return [];
      return concat(
        of(actions.showLoading(LOAD_MORE)),
        ask(store.getState(), services, searchList.length).pipe(arrive(action$, slice.appendSearchList)),
      );
    }),
  );

const refresh: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.refreshClientList),
    mergeMap(() => [actions.showLoading(PULL_REFRESH), refreshUserProfiles(), actions.reloadClientList()]),
  );

const clearSearch: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.clearClientSearch),
    mergeMap(() => [slice.cleanSearchList(), slice.toggleOnSearch(false)]),
  );

const showLoading: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.showLoading),
    filter(() => {
      const { isLoading, isRefeshing, isLoadingMore } = store.getState().clientList;
      return !isLoading && !isRefeshing && !isLoadingMore;
    }),
    map(({ payload }) => slice.updateLoadingByType(payload.loadingType, true)),
  );

const hideLoading: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.hideLoading),
    map(() => slice.stopLoading()),
  );

const changeFilter: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.addFilter),
    mergeMap(({ payload: { filterType, item } }) => [
      slice.updateFilterByType(filterType, item),
      ...(isPicker(topRoute(store.getState())) ? [backTo('ClientFilter')] : []),
    ]),
  );

const applyFilter: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.applyFilterToClientList),
    mergeMap(() => [
      ...(topRoute(store.getState()) === 'ClientFilter' ? [navigateBack()] : []),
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
  fetchByFilter,
  fetchMore,
  refresh,
  clearSearch,
  showLoading,
  hideLoading,
  changeFilter,
  applyFilter,
  changeClientType,
);
