import { defer, filter, map, mergeMap, of, switchMap, takeUntil, type Observable } from 'rxjs';
import { showInfo } from '@/base/alerts/actions';
import { whileBusy } from '@/base/busy/whileBusy';
import { orFail } from '@/base/effects/orFail';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { combineEpics, ofAction, switchMapBy, type Action } from '@/base/effects/epic';
import { updateThreadInfo } from '@/feature/messenger/actions';
import type { AppEpic } from '@/root/types';
import { InfoBlock } from '@/ui/components/overlay/infoBlock';
import { dialogs } from '@/ui/texts/dialogs';
import * as User from '@/base/account/selectors';
import {
  clearGroupAddons,
  getAddons,
  getUserGroup,
  getUserList,
  storeGroupAddons,
  userGroupGetList,
  userGroupsSave,
  userListSave,
} from '../actions';
import { busyGroup, busyMembers } from '../model';
import { toThread } from '../openGroup';

/** Without a view a trainer gets all groups of the business, a client the own ones. */
const loadGroups: AppEpic = (action$, store, { userGroupService }) =>
  action$.pipe(
    ofAction(userGroupGetList),
    mergeMap(({ payload: { view, triggerInfoJoinBlock } }) => {
      const usualView = User.isTrainer(store.getState()) ? 'all' : 'mine';
      return userGroupService.userGroupGetList$(view ?? usualView).pipe(
        map(({ data }) => {
          if (triggerInfoJoinBlock) InfoBlock.showJoinedBlock();
          return userGroupsSave(data);
        }),
        orFail(),
      );
    }),
  );

const loadMembers: AppEpic = (action$, _store, { userGroupService }) =>
  action$.pipe(
    ofAction(getUserList),
    switchMapBy(
      ({ payload }) => payload.id,
      ({ payload: { id } }) =>
        whileBusy(
          busyMembers(id),
          defer(() => userGroupService.getUserList(id)).pipe(
            map((members) => userListSave(id, members)),
            orFail(),
          ),
        ),
    ),
  );

/** The group as it is now, for its open thread and for the list of groups. */
export const reload = ([, store, { userGroupService }]: Parameters<AppEpic>, id: number): Observable<Action> =>
  userGroupService.get$(id).pipe(
    mergeMap(({ data: group }) => [
      ...(store.getState().messenger.threadInfo.id === id ? [updateThreadInfo(toThread(group))] : []),
      userGroupGetList('all'),
    ]),
    orFail(),
  );

/** Nobody waits for it: what is known of the group shows meanwhile. */
const loadGroup: AppEpic = (...access) =>
  access[0].pipe(
    ofAction(getUserGroup),
    checkConnectionBefore(({ payload: { id } }) => reload(access, id)),
  );

const loadAddons: AppEpic = (action$, _store, { userGroupService }) =>
  action$.pipe(
    ofAction(getAddons),
    switchMap(({ payload: { id } }) =>
      whileBusy(
        busyGroup(id),
        userGroupService.getAddons$(id).pipe(
          // Where nothing was ever switched on, null may stand.
          map(({ data: { addons, permission } }) =>
            storeGroupAddons({ id, addons: addons ?? {}, ...(permission && { permission }) }),
          ),
          orFail(() => of(showInfo(dialogs.error, dialogs.errorRetrieve))),
          takeUntil(
            action$.pipe(
              ofAction(clearGroupAddons),
              filter(({ payload }) => payload.id === id),
            ),
          ),
        ),
      ),
    ),
  );

export const loadingEpic = combineEpics(loadGroups, loadMembers, loadGroup, loadAddons);
