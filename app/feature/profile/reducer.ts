import { createReducer, original } from '@reduxjs/toolkit';
import { convertMeasures } from '@/base/settings/convertMeasures';
import { unitsChanged } from '@/core/actions';
import { mergeDocument } from '@/core/mergeDocument';
import {
  storeGroupNotification,
  storeReferralCredit,
  storeUserGroups,
  userProfileAction,
  userProfileAssign,
  userProfilesDelete,
  userProfilesUpdate,
  userProfileUpdate,
} from './actions';
import { cachedIds, HEIGHT, type UserProfileState } from './model';

type Overlay = ReturnType<typeof userProfileAction | typeof userProfileAssign>;

const overlay = (state: UserProfileState, { payload: { userid, profile } }: Overlay) => {
  state[userid] = { ...state[userid], ...profile };
};

export const userProfileReducer = createReducer<UserProfileState>({}, (builder) =>
  builder
    .addCase(userProfileAction, overlay)
    .addCase(userProfileAssign, overlay)
    .addCase(userProfileUpdate, (state, { payload: { userid, profile } }) => {
      state[userid] = mergeDocument(original(state)?.[userid] ?? {}, profile);
    })
    .addCase(userProfilesUpdate, (state, { payload }) => ({ ...state, ...payload.profiles }))
    .addCase(unitsChanged, (state, { payload }) => {
      for (const id of cachedIds(state))
        Object.assign(state[id] ?? {}, convertMeasures(state[id] ?? {}, payload, HEIGHT));
    })
    .addCase(userProfilesDelete, (state, { payload }) => {
      delete state[payload.id];
    })
    .addCase(storeReferralCredit, (state, { payload }) => {
      state.credit = payload.credit;
    })
    .addCase(storeUserGroups, (state, { payload }) => {
      state.userGroups = payload.userGroups;
    })
    .addCase(storeGroupNotification, (state, { payload }) => {
      state.groupNotification = payload.groupNotification;
    }),
);
