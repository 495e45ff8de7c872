import { createReducer, original } from '@reduxjs/toolkit';
import { mergeDocument } from '@/core/mergeDocument';
import { groupSettingsDocument, updateGroupSettings, userSettingsDocument } from './actions';
import type { GroupSettingsState, UserSettingsState } from './model';

export const userSettingsReducer = createReducer<UserSettingsState>({}, (builder) =>
  builder.addCase(userSettingsDocument, (state, { payload: { userid, settings } }) => {
    state[userid] = { ...state[userid], ...settings };
  }),
);

export const groupSettingsReducer = createReducer<GroupSettingsState>({}, (builder) =>
  builder
    .addCase(groupSettingsDocument, (state, { payload: { userid, settings } }) => {
      state[userid] = { ...state[userid], ...settings };
    })
    .addCase(updateGroupSettings, (state, { payload: { userid, settings } }) => {
      state[userid] = mergeDocument(original(state)?.[userid] ?? {}, settings);
    }),
);
