import { createReducer, original } from '@reduxjs/toolkit';
import { mergeDocument } from '@/core/mergeDocument';
import { newestFirst, type UnreadCount } from '@/feature/messenger/model';
import * as actions from './actions';
import type { GroupAddons, GroupMembers, UserGroupRecord } from './model';

export interface UserGroupsState {
  data: UserGroupRecord[];
  /** Of the groups whose settings are open. */
  groupAddons: Record<number, GroupAddons>;
  /** Of the group threads; 0 until the service has told. */
  totalUnreadCount: UnreadCount | 0;
  /** By the id of the group. */
  members: Record<number, GroupMembers>;
}

const initialState: UserGroupsState = {
  data: [],
  groupAddons: {},
  totalUnreadCount: 0,
  members: {},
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
    .addCase(actions.userListSave, (state, { payload: { id, members } }) => {
      state.members[id] = members;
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
      state.groupAddons[payload.id] = mergeDocument(known ?? { id: payload.id }, payload);
    })
    .addCase(actions.clearGroupAddons, (state, { payload }) => {
      delete state.groupAddons[payload.id];
    })
    .addCase(actions.userGroupSaveUnreadCount, (state, { payload }) => {
      state.totalUnreadCount = payload;
    }),
);
