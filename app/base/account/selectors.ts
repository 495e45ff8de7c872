import { createSelector } from '@reduxjs/toolkit';
import dayjs from 'dayjs';
import { BackgroundTimeoutSeconds, oAuthAcessTokenHeader } from '@/core/config';
import { shouldRefresh } from '@/core/time';
import type { RootState } from '@/root/types';
import type { UserProfile } from '@/feature/profile/model';
import type { GroupPermission, GroupSettings, UserSettings } from '@/base/settings/model';
import { VideoQuality } from '@/ui/media/videoQuality';
import { trainerTypes, userTypes, type UserPermission } from './model';

/**
 * Who is signed in, and in whose name the app works. A trainer who has switched into a client's account gets the
 * client's data; `signedInId` and the selectors in `own` answer for the signed-in user all the same.
 *
 * To be used whole: `import * as User from '@/base/account/selectors'`.
 */

type AccountOnly = Pick<RootState, 'user'>;

// The same record each time, so that nothing is drawn again for it.
const EMPTY = {};

export const fullPermission: UserPermission = { manageUser: true, messageUser: true };

// Identity, role and session

export const isSwitchIntoSession = (state: RootState) => Boolean(state.session.userid);

/** Who is signed in. Absent before a sign-in: what runs only while somebody is signed in need not ask. */
export const signedInId = ({ user }: AccountOnly) => user.userid as number;
/** Whose account is open: the signed-in user's, or that of the client into which a trainer has switched. */
export const openAccountId = (state: RootState) => state.session.userid || signedInId(state);

/** Whose data an item shows: a link may name anybody, but a client only sees their own. */
export const ownerOf = (state: RootState, userID?: number) => (isTrainer(state) && userID) || openAccountId(state);

export const isSignedIn = ({ user }: AccountOnly) => Boolean(user.token?.access_token);
export const isClient = ({ user }: AccountOnly) => user.accounttype === userTypes.client;
export const isTrainer = ({ user }: AccountOnly) => user.accounttype === userTypes.trainer;
/** Whether the app shows a client's main screen: to a client, or to a trainer inside a client's account. */
export const isClientSession = (state: RootState) => isClient(state) || isSwitchIntoSession(state);
/** The client for whom a trainer opened what is on the screen (`clientID` of its route); null for the open account's. */
export function clientInView(state: RootState): number | null {
  if (!isTrainer(state)) return null;
  const opened = state.nav.routes.map(({ params }) => params?.clientID).filter(Boolean);
  return opened.at(-1) ?? null;
}
export const clients = ({ ownClients }: RootState) => ownClients.list;

// Tokens, always those of the signed-in user

export const token = ({ user }: AccountOnly) => user.token;
export const accessToken = ({ user }: AccountOnly) => user.token?.access_token ?? null;
export const refreshToken = ({ user }: AccountOnly) => user.token?.refresh_token ?? null;
/** Says "null" in place of the token while nobody is signed in: the server knows it so. */
export const auth = (state: AccountOnly) => `${oAuthAcessTokenHeader} ${accessToken(state)}`;
export const buildAuthHeader = (state: AccountOnly) => ({ Authorization: auth(state) });

// Settings

const withUnitsOf = createSelector(
  [(settingsOfClient: UserSettings) => settingsOfClient, (_: UserSettings, ownSettings: UserSettings) => ownSettings],
  (settingsOfClient, { unitBodystat, unitDistance, unitWeight }): UserSettings => ({
    ...settingsOfClient,
    unitBodystat,
    unitDistance,
    unitWeight,
  }),
);

const ownSettings = (state: RootState): UserSettings => state.userSettings[signedInId(state)] ?? EMPTY;

/** A trainer sees a client's settings in the units of their own. */
export function settings(state: RootState): UserSettings {
  const userId = openAccountId(state);
  return userId === signedInId(state)
    ? ownSettings(state)
    : withUnitsOf(state.userSettings[userId] ?? EMPTY, ownSettings(state));
}

/** In which quality a video that begins now is played. */
export const videoQuality = (state: RootState) =>
  VideoQuality.defineQuality(ownSettings(state).mobileVideoQuality, state.connectionType);
export const featureSettings = (state: RootState): NonNullable<UserSettings['feature']> =>
  ownSettings(state).feature ?? EMPTY;

const CLIENT_EMAILS = ['newMessage', 'reminders', 'trainerUpdates'];
const TRAINER_EMAILS = ['newMessage', 'clientDailySummary', 'weeklyFollowup', 'news', 'paymentEvent', 'zapierEvents'];

export function isEmailNotificationsTurnedOff(state: RootState): boolean {
  const { email } = ownSettings(state);
  const kinds = isClient(state) ? CLIENT_EMAILS : isTrainer(state) ? TRAINER_EMAILS : null;
  return Boolean(email && kinds && !kinds.some((kind) => email[kind]));
}

// Trainer levels

const levels = (settingsOf: (state: RootState) => UserSettings) => {
  const hasLevel = (least: number) => (state: RootState) => (settingsOf(state).level ?? -1) >= least;
  return {
    isRegularTrainer: (state: RootState) => settingsOf(state).level === trainerTypes.levelRegularTrainer,
    hasPrivilegeSharedTrainer: hasLevel(trainerTypes.levelSharedTrainer),
    hasPrivilegeManager: hasLevel(trainerTypes.levelManager),
    hasPrivilegeAdmin: hasLevel(trainerTypes.levelAdminTrainer),
    hasPrivilegeOwner: hasLevel(trainerTypes.levelOwnerTrainer),
  };
};

export const {
  isRegularTrainer,
  hasPrivilegeSharedTrainer,
  hasPrivilegeManager,
  hasPrivilegeAdmin,
  hasPrivilegeOwner,
} = levels(settings);
export const isAdmin = (state: RootState) => settings(state).level === trainerTypes.levelAdminTrainer;
export const isOwner = (state: RootState) => settings(state).level === trainerTypes.levelOwnerTrainer;

// The business's settings and what they permit

export const groupSettings = (state: RootState): GroupSettings => state.groupSettings[openAccountId(state)] ?? EMPTY;
const ownGroupSettings = (state: RootState): GroupSettings => state.groupSettings[signedInId(state)] ?? EMPTY;

/** Tells of the signed-in user what the selectors above tell of the open account. */
export const own = {
  settings: ownSettings,
  groupSettings: ownGroupSettings,
  hasNewNotificationFlag: (state: RootState) => ownSettings(state).hasNewNotification,
  ...levels(ownSettings),
};

const ownPermission = (state: RootState): GroupPermission => ownGroupSettings(state).permission ?? EMPTY;

export const allowManagclient = (state: RootState) => groupSettings(state).permission?.allowManageClient;
export const allowClientDeleteScheduled = (state: RootState) =>
  ownPermission(state).allowClientDeleteScheduled ?? false;
export const showFreeStyleWorkout = (state: RootState) =>
  isTrainer(state) || (ownPermission(state).showFreeStyleWorkout ?? false);

/** Undefined where the business has not said. */
export function allowEditCustomExercise(state: RootState): boolean | undefined {
  if (!isTrainer(state)) return false;
  const permission = ownPermission(state);
  if (own.hasPrivilegeAdmin(state)) return permission.adminEditCustomExercisesEnabled;
  if (own.hasPrivilegeManager(state)) return permission.managerEditCustomExercisesEnabled;
  if (own.hasPrivilegeSharedTrainer(state)) return permission.sharedEditCustomExercisesEnabled;
  return own.isRegularTrainer(state) ? permission.trainerEditCustomExercisesEnabled : false;
}

export const isPermissionCached = ({ user }: AccountOnly, userId: number) => userId in user.userPermissions;

// Profiles

export const profileById = (state: RootState, userId: number): UserProfile | undefined => state.userProfile[userId];
export const profile = (state: RootState, userId?: number): UserProfile =>
  profileById(state, userId || openAccountId(state)) ?? EMPTY;
export const profileIconUrl = (state: RootState, userId?: number) => profile(state, userId).profileIconUrl ?? null;
/** @public */
export const sex = (state: RootState, userId?: number) => profile(state, userId).sex ?? null;
export function age(state: RootState, userId?: number): number | null {
  const { birthDate } = profile(state, userId);
  return birthDate ? Math.abs(dayjs().diff(birthDate, 'year')) : null;
}

const fullName = (user?: { firstName?: string | null; lastName?: string | null }) =>
  `${user?.firstName ?? ''} ${user?.lastName ?? ''}`;

export const userName = (user: UserProfile) => (fullName(user).trim() ? fullName(user) : '');
export const firstName = (user: UserProfile) => user.firstName ?? '';
export const hasProfilePicture = ({ profileIconVersion = 0 }: UserProfile) => profileIconVersion > 0;

/** Which of these users' profiles are not cached, or too old. */
export const usersNeedDownloadProfile = (userIds: number[], profiles: RootState['userProfile']) =>
  userIds.filter((userId) => {
    const cached: UserProfile = profiles[userId] ?? EMPTY;
    return Object.keys(cached).length === 0 || shouldRefresh(cached.timestamp, BackgroundTimeoutSeconds);
  });

// Trainers and locations

export const getUserLocations = ({ user }: AccountOnly) => user.userLocations;
export const getLocationName = ({ user }: AccountOnly, locationId: number) =>
  user.userLocations.find((location) => location.id === locationId)?.name ?? '';
function getTrainerName({ userTrainers: { data, byLocation } }: RootState, trainerId: number): string {
  const lists = [data, ...Object.values(byLocation).map((location) => location.data)];
  return fullName(lists.flat().find((trainer) => trainer.id === trainerId));
}
export function getTrainerLocationText(state: RootState, trainerId: number, locationId: number): string {
  const cached = profileById(state, trainerId);
  const name = cached ? fullName(cached) : getTrainerName(state, trainerId);
  return `${getLocationName(state, locationId)}, ${name}`;
}
