import { createReducer, original } from '@reduxjs/toolkit';
import { mergeDocument } from '@/core/mergeDocument';
import { newestFirst, type UnreadCount } from '@/feature/messenger/model';
import * as actions from './actions';
import type { GroupAddons, GroupMember, UserGroupRecord } from './model';

export interface UserGroupsState {
  data: UserGroupRecord[];
  /** Of the group whose settings are open. */
  groupAddons: Record<number, GroupAddons>;
  inProgress: boolean;
  /** Of the group threads; 0 until the service has told. */
  totalUnreadCount: UnreadCount | 0;
  userFetchingInProgress: boolean;
  /** The members of the group whose members were loaded last. */
  userList?: GroupMember[];
  totalUsers?: number;
  /** Whose members these are, or will be once they have loaded. */
  listedGroup?: number;
}

const initialState: UserGroupsState = {
  data: [],
  groupAddons: {},
  inProgress: false,
  totalUnreadCount: 0,
  userFetchingInProgress: false,
};

/** Most unread messages first, then the newest conversation. */
const inOrder = (groups: UserGroupRecord[]) =>
  [...groups].sort(
    (first, second) =>
      (second.totalUnreadMessages ?? 0) - (first.totalUnreadMessages ?? 0) ||
      Number(second.unread ?? false) - Number(first.unread ?? false) ||
      newestFirst(first, second),
  );

type Update = Pick<UserGroupRecord, 'threadID'> & Partial<UserGroupRecord>;
const update = (state: UserGroupsState, { threadID, ...changed }: Update) => {
  state.data = inOrder(state.data.map((group) => (group.threadID === threadID ? { ...group, ...changed } : group)));
};

export const userGroupsReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(actions.userGroupsSave, (state, { payload }) => {
      state.data = inOrder(payload.userGroups);
    })
    .addCase(actions.getUserList, (state, { payload: { id } }) => {
      if (id === state.listedGroup) return;
      // Nobody is taken for a member of this group who is one of the last.
      delete state.userList;
      delete state.totalUsers;
      state.listedGroup = id;
    })
    .addCase(actions.userListSave, (state, { payload }) => {
      state.userList = payload.users;
      state.totalUsers = payload.total;
    })
    .addCase(actions.groupUpdateUnread, (state, { payload: { threadID, totalUnreadMessages } }) =>
      update(state, { threadID, totalUnreadMessages, unread: false }),
    )
    .addCase(actions.groupIncreaseUnread, (state, { payload }) => {
      const { threadID, lastSentTime, unread, totalUnreadMessages } = payload;
      update(state, { threadID, lastSentTime, unread, totalUnreadMessages });
    })
    .addCase(actions.storeGroupAddons, (state, { payload }) => {
      const known = original(state)?.groupAddons[payload.id];
      state.groupAddons = { [payload.id]: mergeDocument(known ?? { id: payload.id }, payload) };
    })
    .addCase(actions.clearGroupAddons, (state) => {
      state.groupAddons = {};
    })
    .addCase(actions.addonsProgress, (state, { payload }) => {
      state.inProgress = payload.inProgress;
    })
    .addCase(actions.fetchUsersProgress, (state, { payload }) => {
      state.userFetchingInProgress = payload.inProgress;
    })
    .addCase(actions.userGroupSaveUnreadCount, (state, { payload }) => {
      state.totalUnreadCount = payload;
    }),
);
