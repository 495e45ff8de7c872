import { createAction } from '@reduxjs/toolkit';
import type { ConnectedFlag, UserSettings } from '@/base/settings/model';
import type { GroupLevel } from '@/feature/profile/model';
import type { Channel } from './model';

interface Save {
  userid: number;
  userSettings: UserSettings;
}

/** Saves these members. Of a nested record, such as `email`, it is enough to give what changes. */
export const saveUserSettings = createAction<Save>('SAVE_USER_SETTINGS');
/** Saves units, and loads what is measured in them anew. The screen closes once they are saved. */
export const saveUserUnits = createAction<Save>('SAVE_USER_UNITS');
/** Says where a client's nutrition figures come from. The screen closes once it is saved. */
export const saveUserPreferredDataSource = createAction<Save>('SAVE_USER_PREFERRED_DATA_SOURCE');
/** By which way a trainer hears of the completed workouts that were chosen last. */
export const setWorkoutChannel = createAction<Channel>('SET_WORKOUT_CHANNEL');
/** Turns features of the signed-in user on or off. It shows before it is saved. */
export const setFeature = createAction<Record<string, boolean>>('SET_FEATURE');
/** The type text is misspelt since ever. */
export const getUserSettings = createAction<{ userid: number }>('GET_USER_SETTIINGS');

export const getReferralCredit = createAction<{ groupId: number }>('GET_REFERRAL_CREDIT');

// Outside apps

/** As the service names the app in its paths, such as "fitbit". */
export const disconnectAppServer = createAction<{ appType: string }>('DISCONNECT_APP');
/** The page on which an app is linked reports that it is done. */
export const updateConnectedDevices = createAction<{ userid: number; connectedType: ConnectedFlag }>(
  'UPDATE_CONNECTED_DEVICES',
);
/** Null ends the connection. */
export const uploadFbToken = createAction<{ userId: number; token: string | null }>('SET_FB_TOKEN');
/** Tells the trainer that the client has connected Facebook. */
export const timelineAddItem = createAction('TIMELINE_ADD_ITEM');

// How much of a group's thread notifies the user

export const getUserGroups = createAction<{
  userid: number;
  req: { view?: string; start?: number; count?: number };
}>('GET_USER_GROUPS');
export const getGroupNotification = createAction<{ threadId: number }>('GET_GROUP_NOTIFICATION');
export const setGroupNotification = createAction<{ threadId: number; notification: GroupLevel }>(
  'SET_GROUP_NOTIFICATION',
);
