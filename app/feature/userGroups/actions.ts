import { createAction } from '@reduxjs/toolkit';
import type { UnreadCount } from '@/feature/messenger/model';
import type { GroupAddons, GroupMembers, GroupRole, PostRule, UserGroupRecord } from './model';

export const userGroupsSave = createAction<{ userGroups: UserGroupRecord[] }>('USER_GROUP_GETLIST_SAVE');
export const userListSave = createAction('USER_LIST_SAVE', (id: number, members: GroupMembers) => ({
  payload: { id, members },
}));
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
export const clearGroupAddons = createAction('CLEAR_GROUP_ADDONS', (id: number) => ({ payload: { id } }));
export const userGroupSaveUnreadCount = createAction<UnreadCount>('GROUP_SAVE_UNREAD_COUNT');

/** With `triggerInfoJoinBlock` the user is told of having joined one, once it stands among the others. */
export const userGroupGetList = createAction(
  'USER_GROUP_GET_LIST',
  (view?: 'all' | 'mine', triggerInfoJoinBlock = false) => ({ payload: { view, triggerInfoJoinBlock } }),
);
/** Opens the group's thread, also when the group is not in the list yet. */
export const openNewGroupById = createAction('OPEN_NEW_GROUP_BY_ID', (id: number) => ({ payload: { id } }));
/** Loads the group's members. */
export const getUserList = createAction('GET_USER_LIST', (id: number) => ({ payload: { id } }));
/** Loads the group itself. */
export const getUserGroup = createAction('GET_USER_GROUP', (id: number) => ({ payload: { id } }));

// What a group's people and leaders change

/** The new group's thread opens. */
export const userGroupAdd = createAction(
  'USER_GROUP_ADD',
  (name: string, icon: string, groupType: string, permission: PostRule) => ({
    payload: { name, icon, groupType, permission },
  }),
);
export const setGroup = createAction('SET_GROUP', (id: number, name: string, icon: string) => ({
  payload: { id, name, icon },
}));
export const deleteGroup = createAction('DELETE_GROUP', (id: number) => ({ payload: { id } }));

/** The signed-in user becomes a member. */
export const joinUser = createAction('JOIN_USER', (id: number) => ({ payload: { id } }));
export const addUsers = createAction('ADD_USERS', (id: number, usersID: readonly number[]) => ({
  payload: { id, usersID },
}));
/** Removes a member. Who removes themselves leaves the group. */
export const deleteUser = createAction('DELETE_USER', (id: number, userId: number) => ({ payload: { id, userId } }));
export const setUserRole = createAction('SET_USER_ROLE', (id: number, userID: number, role: GroupRole) => ({
  payload: { id, userID, role },
}));

export const getAddons = createAction('GET_ADDONS', (id: number) => ({ payload: { id } }));
/** Names only the add-ons that change. */
export const setAddons = createAction('SET_ADDONS', (id: number, addons: NonNullable<GroupAddons['addons']>) => ({
  payload: { id, addons },
}));
export const setPermission = createAction('SET_PERMISSION', (id: number, permission: { post: PostRule }) => ({
  payload: { id, permission },
}));
/** The members follow the program from `startDate`, "YYYY-MM-DD". */
export const subscribeToProgram = createAction(
  'SUBSCRIBE_TO_PROGRAM',
  (id: number, programId: number, startDate: string) => ({ payload: { id, programId, startDate } }),
);
export const unsubscribeFromProgram = createAction('UNSUBSCRIBE_FROM_PROGRAM', (id: number) => ({ payload: { id } }));
