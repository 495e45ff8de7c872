import { concat, defer, map, mergeMap, of, switchMap, takeUntil, type Observable } from 'rxjs';
import { showInfo } from '@/base/alerts/actions';
import { orFail } from '@/base/effects/orFail';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { updateThreadInfo } from '@/feature/messenger/actions';
import type { AppEpic } from '@/root/types';
import { InfoBlock } from '@/ui/components/overlay/infoBlock';
import { dialogs } from '@/ui/texts/dialogs';
import * as User from '@/base/account/selectors';
import {
  addonsProgress,
  clearGroupAddons,
  fetchUsersProgress,
  getAddons,
  getUserGroup,
  getUserList,
  storeGroupAddons,
  userGroupGetList,
  userGroupsSave,
  userListSave,
} from '../actions';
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
    switchMap(({ payload: { id } }) =>
      concat(
        of(fetchUsersProgress(true)),
        defer(() => userGroupService.getUserList(id)).pipe(map(userListSave), orFail()),
        of(fetchUsersProgress(false)),
      ),
    ),
  );

/** Groups have one indicator for what takes a while. */
export const busily = (work$: Observable<Action>) => concat(of(addonsProgress(true)), work$, of(addonsProgress(false)));

/** The group as it is now, for its open thread and for the list of groups. */
export const reload = ([, store, { userGroupService }]: Parameters<AppEpic>, id: number): Observable<Action> =>
  userGroupService.get$(id).pipe(
    mergeMap(({ data: group }) => [
      ...(store.getState().messenger.threadInfo.id === id ? [updateThreadInfo(toThread(group))] : []),
      userGroupGetList('all'),
    ]),
    orFail(),
  );

const loadGroup: AppEpic = (...access) =>
  access[0].pipe(
    ofAction(getUserGroup),
    checkConnectionBefore(({ payload: { id } }) => busily(reload(access, id))),
  );

const loadAddons: AppEpic = (action$, _store, { userGroupService }) =>
  action$.pipe(
    ofAction(getAddons),
    switchMap(({ payload: { id } }) =>
      busily(
        userGroupService.getAddons$(id).pipe(
          map(({ data: { addons = {}, permission } }) =>
            storeGroupAddons({ id, addons, ...(permission && { permission }) }),
          ),
          orFail(() => of(showInfo(dialogs.error, dialogs.errorRetrieve))),
          takeUntil(action$.pipe(ofAction(clearGroupAddons))),
        ),
      ),
    ),
  );

export const loadingEpic = combineEpics(loadGroups, loadMembers, loadGroup, loadAddons);
