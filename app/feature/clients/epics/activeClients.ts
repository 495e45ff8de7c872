import { filter, map, mergeMap, switchMap } from 'rxjs';
import { saveClientsList } from '@/base/account/actions';
import * as User from '@/base/account/selectors';
import { whileBusy } from '@/base/busy/whileBusy';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { appLoggedIn } from '@/core/actions';
import type { AppEpic } from '@/root/types';
import * as actions from '../actions';
import { OWN_CLIENTS, sortContactByName } from '../model';

const loadActive: AppEpic = (action$, store, { userService }) =>
  action$.pipe(
    ofAction(appLoggedIn, actions.refreshActiveClientList),
    filter(() => User.isTrainer(store.getState())),
    switchMap(() => {
      const loaded$ = userService.getClientsList$({ view: 'allActive' }).pipe(
        map(({ users }) => saveClientsList(sortContactByName(users))),
        orFail(),
      );
      return whileBusy(OWN_CLIENTS, loaded$);
    }),
  );

/** What was searched or filtered is found anew where it stands. */
const loadShown: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.reloadClientList),
    mergeMap(() => [
      actions.refreshActiveClientList(),
      ...(store.getState().clientList.onSearch ? [] : [actions.fetchFilterToClientList()]),
    ]),
  );

/** The trainer's own clients, and the list that is shown. */
export const activeClientsEpic = combineEpics(loadActive, loadShown);
