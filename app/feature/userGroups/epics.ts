import { concat, defer, map, mergeMap, of, switchMap } from 'rxjs';
import { orFail } from '@/base/effects/orFail';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { openMessengerThread, updateThreadInfo } from '@/feature/messenger/actions';
import { ThreadType } from '@/feature/messenger/model';
import type { AppEpic } from '@/root/types';
import { InfoBlock } from '@/ui/components/overlay/infoBlock';
import * as User from '@/base/account/selectors';
import {
  addonsProgress,
  fetchUsersProgress,
  getUserGroup,
  getUserList,
  openNewGroupById,
  userGroupGetList,
  userGroupsSave,
  userListSave,
} from './actions';
import type { UserGroupRecord } from './model';

/** Without a view a trainer gets all groups of the business, a client the own ones. */
const loadGroups: AppEpic = (action$, store, { userGroupService }) =>
  action$.pipe(
    ofAction(userGroupGetList),
    mergeMap(({ payload: { view, start, count, triggerInfoJoinBlock } }) => {
      const usualView = User.isTrainer(store.getState()) ? 'all' : 'mine';
      return userGroupService.userGroupGetList$(view ?? usualView, start, count).pipe(
        map(({ data }) => {
          if (triggerInfoJoinBlock) InfoBlock.showJoinedBlock();
          return userGroupsSave(data);
        }),
        orFail(),
      );
    }),
  );

const toThread = (group: UserGroupRecord) => ({ ...group, type: ThreadType.groupMessage });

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

/** The group as it is now, for its open thread and for the list of groups. */
const reloadGroup: AppEpic = (action$, store, { userGroupService }) =>
  action$.pipe(
    ofAction(getUserGroup),
    checkConnectionBefore(({ payload: { id } }) =>
      concat(
        of(addonsProgress(true)),
        userGroupService.get$(id).pipe(
          mergeMap(({ data: group }) => [
            ...(store.getState().messenger.threadInfo.id === id ? [updateThreadInfo(toThread(group))] : []),
            userGroupGetList('all'),
          ]),
          orFail(),
        ),
        of(addonsProgress(false)),
      ),
    ),
  );

const openThread: AppEpic = (action$, store, { userGroupService }) =>
  action$.pipe(
    ofAction(openNewGroupById),
    switchMap(({ payload: { id } }) => {
      const isTrainer = User.isTrainer(store.getState());
      return concat(
        of(userGroupGetList()),
        userGroupService.get$(id).pipe(
          map(({ data: group }) => openMessengerThread(group.threadID, 20, 0, '', null, toThread(group), isTrainer)),
          orFail(),
        ),
      );
    }),
  );

export const userGroupEpic = combineEpics(loadGroups, loadMembers, reloadGroup, openThread);
