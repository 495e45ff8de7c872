import { concat, defer, EMPTY, exhaustMap, map, mergeMap, of, type Observable } from 'rxjs';
import { saveClientsList } from '@/base/account/actions';
import * as User from '@/base/account/selectors';
import { combineEpics, ofAction, type Action, type StateReader } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { appLoggedIn } from '@/core/actions';
import type { AppEpic, RootState, ServiceRegistry } from '@/root/types';
import * as actions from '../actions';
import { sortContactByName } from '../model';
import { awaitsFilter, onActiveClientList } from '../selectors';

const loadActiveClientList = (store: StateReader<RootState>, { userService }: ServiceRegistry): Observable<Action> =>
  defer(() => {
    const state = store.getState();
    if (!User.isTrainer(state)) return EMPTY;
    return concat(
      onActiveClientList(state) ? EMPTY : of(actions.clearClientSearch()),
      userService.getClientsList$({ view: 'allActive' }).pipe(
        map(({ users }) => saveClientsList(sortContactByName(users))),
        orFail(),
      ),
      defer(() => (awaitsFilter(store.getState()) ? EMPTY : of(actions.hideLoading()))),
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
    exhaustMap(() =>
      onActiveClientList(store.getState())
        ? loadActiveClientList(store, services)
        : of(actions.refreshActiveClientList(), actions.fetchFilterToClientList()),
    ),
  );

/** The trainer's own clients, and the list that is shown. */
export const activeClientsEpic = combineEpics(loadActive, loadShown);
