import { concat, defer, EMPTY, exhaustMap, map, mergeMap, of, type Observable } from 'rxjs';
import { saveClientsList } from '@/base/account/actions';
import * as User from '@/base/account/selectors';
import { combineEpics, ofAction, type Action, type StateReader } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { appLoggedIn } from '@/core/actions';
import type { AppEpic, RootState, ServiceRegistry } from '@/root/types';
import * as actions from '../actions';
import { updateSearchTerm } from '../listActions';
import { sortContactByName } from '../model';
import { awaitsFound, getClientListMode, onActiveClientList } from '../selectors';

const loadActiveClientList = (store: StateReader<RootState>, { userService }: ServiceRegistry): Observable<Action> =>
  defer(() => {
    if (!User.isTrainer(store.getState())) return EMPTY;
    return concat(
      userService.getClientsList$({ view: 'allActive' }).pipe(
        map(({ users }) => saveClientsList(sortContactByName(users))),
        orFail(),
      ),
      defer(() => (awaitsFound(store.getState()) ? EMPTY : of(actions.hideLoading()))),
    );
  });

const loadActive: AppEpic = (action$, store, services) =>
  action$.pipe(
    ofAction(appLoggedIn, actions.refreshActiveClientList),
    mergeMap(() => loadActiveClientList(store, services)),
  );

const loadShown: AppEpic = (action$, store, services) =>
  action$.pipe(
    ofAction(actions.reloadClientList),
    exhaustMap(() => {
      const state = store.getState();
      // Somebody's search stays, and is made anew.
      if (getClientListMode(state) === 'SEARCH')
        return of(actions.refreshActiveClientList(), updateSearchTerm(state.clientList.searchTerm));
      return onActiveClientList(state)
        ? loadActiveClientList(store, services)
        : of(actions.refreshActiveClientList(), actions.fetchFilterToClientList());
    }),
  );

/** The trainer's own clients, and the list that is shown. */
export const activeClientsEpic = combineEpics(loadActive, loadShown);
