import { createAction } from '@reduxjs/toolkit';
import type { LoginResult } from '@/base/account/model';

export const updatePermissions = createAction('SEQUENCE_PUSH_PERMISSIONS', (permissions: boolean) => ({
  payload: { permissions },
}));
export const updateIcon = createAction('SEQUENCE_ICON_SET', (iconSet: boolean) => ({ payload: { iconSet } }));

export const openLoginSequence = createAction<Partial<LoginResult>>('OPEN_LOGIN_SEQUENCE');
/** Downloads the account's first data. */
export const startFirstTimeExpirience = createAction('START_FIRST_TIME_EXPIRIENCE');
/** Settings and profile are in the store. */
export const settingsSetupComplete = createAction('USER_SETTINGS_COMPLETE');
/** The other features may load their first data. */
export const downloadInitData = createAction('DOWNLOAD_INIT_DATA');
export const setupFailed = createAction('SETUP_FAILED');
export const emailNotificationEvent = createAction('EMAIL_NOTIFICATION_EVENT');
export const picturePickedEvent = createAction(
  'PICTURE_PICKED_EVENT',
  (picture: { uri: string; fileName: string; contentType: string }) => ({
    payload: { fileInfo: { ...picture, attachType: 'profileIcon' } },
  }),
);
/** No step is left. */
export const loginSequenceCompleted = createAction('LOGIN_SEQUENCE_COMPLETED');
export const clearHistoryRoute = createAction('CLEAR_HISTORY_ROUTE');
