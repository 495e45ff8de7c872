import { createAction } from '@reduxjs/toolkit';
import type { TransitionType } from '@/navigation/model';
import type { UserGroupRecord } from '@/feature/userGroups/model';
import type { ProfileChanges, OpenMode, UserProfile, UserProfileState } from './model';

const withProfile = (userid: number, profile: UserProfile) => ({ payload: { userid, profile } });

/** Members given replace those of the cached profile; a nested record or a list is to be given whole. */
export const userProfileAction = createAction('USER_PROFILE', withProfile);
/** Merges nested records member by member and lists place by place: a list never gets shorter by it. */
export const userProfileUpdate = createAction('USER_PROFILE_UPDATE', withProfile);
/** For lists that may have become shorter. */
export const userProfileAssign = createAction('USER_PROFILE_ASSIGN', withProfile);
/** These profiles replace the cached ones whole. */
export const userProfilesUpdate = createAction('USER_PROFILES_UPDATE', (profiles: Record<number, UserProfile>) => ({
  payload: { profiles },
}));
export const userProfilesDelete = createAction('USER_PROFILES_DELETE', (id: number) => ({ payload: { id } }));
export const storeReferralCredit = createAction<{ credit?: number }>('USER_REFERRAL_CREDIT');
export const storeUserGroups = createAction<{ userid?: number; userGroups: UserGroupRecord[] }>('STORE_USER_GROUPS');
export const storeGroupNotification =
  createAction<Required<Pick<UserProfileState, 'groupNotification'>>>('STORE_GROUP_NOTIFICATION');

/** Saves these members of a profile. A height is in the given unit; `shouldAssign` is for lists that became shorter. */
export const saveUserProfile = createAction(
  'SAVE_USER_PROFILE',
  (userid: number, userProfile: ProfileChanges, unitBodystats?: string, shouldAssign = false) => ({
    payload: { userid, userProfile, unitBodystats, shouldAssign },
  }),
);
/** Adds this certificate to a trainer's profile, or removes it. */
export const saveCertifications = createAction('SAVE_CERTIFICATIONS', (userid: number, certificate: string) => ({
  payload: { userid, certificate },
}));
/** The same for a service that a trainer offers. It shows before it is saved. */
export const toggleService = createAction('TOGGLE_SERVICE', (userid: number, service: number) => ({
  payload: { userid, service },
}));

/** Loads these profiles into the cache. */
export const getUserProfiles = createAction('GET_USER_PROFILE', (ids: number[]) => ({ payload: { userid: ids } }));
/** Loads those of them that are not cached, or are too old. Of several lists that come soon after each other, the last. */
export const getNonCachedUserProfiles = createAction('USER_GET_NONCACHED_USER_PROFILE', (ids: number[]) => ({
  payload: { ids },
}));
/** Loads one profile, the signed-in user's own without an id. */
export const updateUserProfile = createAction('UPDATE_USER_PROFILE', (id?: number) => ({ payload: { id } }));
/** Loads the profiles of the signed-in user, and of those around them, anew. */
export const refreshUserProfiles = createAction('PROFILE_REFRESH_ALL');
/** Loads a client's totals. */
export const getClientSummary = createAction('GET_CLIENT_SUMMARY', (clientID: number) => ({ payload: { clientID } }));
/** Loads the locations of the signed-in trainer, or of the client whose account the trainer is in. */
export const getUserLocations = createAction('GET_USER_LOCATIONS', (userid?: number) => ({ payload: { userid } }));

/** Opens the profile of a user; without one, that of the user whose data are open. */
export const openProfile = createAction(
  'OPEN_PROFILE',
  (id: number | null = null, transitionType?: TransitionType, mode?: OpenMode, from?: string) => ({
    payload: { id, transitionType, mode, from },
  }),
);

/** Queues a picture that was cut to its size. */
export const addProfileIcon = createAction(
  'PROFILE_ADD_ICON_FILE',
  ({ userid, uri, contentType }: { userid: number; uri: string; contentType: string }) => ({
    payload: { fileInfo: { uri, fileName: 'ProfileIcon', contentType, attachType: 'profileIcon' }, userid },
  }),
);
