import { createAction } from '@reduxjs/toolkit';
import type { GroupSettings, UserSettings } from './model';

const withSettings = <S>(userid: number, settings: S) => ({ payload: { userid, settings } });

/** Members given replace those of the document; a nested record is to be given whole. */
export const userSettingsDocument = createAction('USER_SETTINGS', withSettings<UserSettings>);
/** Like `userSettingsDocument`. */
export const groupSettingsDocument = createAction('GROUP_SETTINGS', withSettings<GroupSettings>);
/** Merges nested records member by member. */
export const updateGroupSettings = createAction('UPDATE_GROUP_SETTINGS', withSettings<GroupSettings>);

/** Saves these members on the server, then here. */
export const setUserSettings = createAction('SET_USER_SETTINGS', (userId: number, userSettings: UserSettings) => ({
  payload: { userId, userSettings },
}));
