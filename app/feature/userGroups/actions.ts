import { createAction } from '@reduxjs/toolkit';
import type { UnreadCount } from '@/feature/messenger/model';
import type { GroupAddons, GroupMember, UserGroupRecord } from './model';

/** The answer of the service as it is; without a list there are no groups. */
export const userGroupsSave = createAction<{ userGroups?: UserGroupRecord[] }>('USER_GROUP_GETLIST_SAVE');
export const userListSave = createAction<{ users: GroupMember[]; total: number }>('USER_LIST_SAVE');
/** The user has read the group's thread. */
export const groupUpdateUnread =
  createAction<Pick<UserGroupRecord, 'threadID' | 'totalUnreadMessages'>>('GROUP_UPDATE_UNREAD');
/** Something new stands in the group's thread. */
export const groupIncreaseUnread =
  createAction<Pick<UserGroupRecord, 'threadID' | 'lastSentTime' | 'unread' | 'totalUnreadMessages'>>(
    'GROUP_INCREASE_UNREAD',
  );
/** Members that are left out keep their stored value. */
export const storeGroupAddons = createAction<GroupAddons>('STORE_GROUP_ADDONS');
export const clearGroupAddons = createAction('CLEAR_GROUP_ADDONS');
const withProgress = (inProgress: boolean) => ({ payload: { inProgress } });
export const addonsProgress = createAction('ADDONS_PROGRESS', withProgress);
export const addUsersProgress = createAction('ADD_USERS_TOGGLE_PROGRESS', withProgress);
export const fetchUsersProgress = createAction('FETCH_USERS_TOGGLE_PROGRESS', withProgress);
export const userGroupSaveUnreadCount = createAction<UnreadCount>('GROUP_SAVE_UNREAD_COUNT');

export const userGroupGetList = createAction(
  'USER_GROUP_GET_LIST',
  (view?: string, start?: number, count?: number, triggerInfoJoinBlock = false) => ({
    payload: { view, start, count, triggerInfoJoinBlock },
  }),
);
/** Opens the group's thread, after loading the list of groups anew. */
export const openNewGroupById = createAction('OPEN_NEW_GROUP_BY_ID', (id: number) => ({ payload: { id } }));
/** Loads the group's members. */
export const getUserList = createAction('GET_USER_LIST', (id: number) => ({ payload: { id } }));
/** Loads the group itself. */
export const getUserGroup = createAction('GET_USER_GROUP', (id: number) => ({ payload: { id } }));
