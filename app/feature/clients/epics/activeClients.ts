import { concat, defer, EMPTY, exhaustMap, map, mergeMap, of, type Observable } from 'rxjs';
import { saveClientsList } from '@/base/account/actions';
import * as User from '@/base/account/selectors';
import { combineEpics, ofAction, type Action, type StateReader } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { appLoggedIn } from '@/core/actions';
import type { AppEpic, RootState, ServiceRegistry } from '@/root/types';
import { clearClientSearch, fetchFilterToClientList, hideLoading } from '../actions';
import * as admin from '../adminActions';
import { sortContactByName } from '../model';
import { awaitsFilter, onActiveClientList } from '../selectors';

const loadActiveClientList = (store: StateReader<RootState>, { userService }: ServiceRegistry): Observable<Action> =>
  defer(() => {
    const state = store.getState();
    if (!User.isTrainer(state)) return EMPTY;
    return concat(
      onActiveClientList(state) ? EMPTY : of(clearClientSearch()),
      userService.getClientsList$({ view: 'allActive' }).pipe(
        map(({ users }) => saveClientsList(sortContactByName(users))),
        orFail(),
      ),
      defer(() => (awaitsFilter(store.getState()) ? EMPTY : of(hideLoading()))),
    );
  });

const loadActive: AppEpic = (action$, store, services) =>
  action$.pipe(
    ofAction(appLoggedIn, admin.refreshActiveClientList),
    mergeMap(() => loadActiveClientList(store, services)),
  );

const loadShown: AppEpic = (action$, store, services) =>
  action$.pipe(
    ofAction(admin.refreshClientList),
    exhaustMap(() =>
      onActiveClientList(store.getState())
        ? loadActiveClientList(store, services)
        : of(admin.refreshActiveClientList(), fetchFilterToClientList()),
    ),
  );

/** The trainer's own clients, and the list that is shown. */
export const activeClientsEpic = combineEpics(loadActive, loadShown);
