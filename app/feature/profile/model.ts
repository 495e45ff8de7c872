import type { UserGroupRecord } from '@/feature/userGroups/model';
import type { UnitNames } from '@/base/settings/convertMeasures';
import type { VideoRecord } from '@/base/settings/model';

export interface ProfileUnits {
  bodystats?: string | undefined;
  distance?: string | undefined;
  weight?: string | undefined;
}

/** What the server knows about a user. Members that were not filled in are absent, null or empty. */
export interface UserProfile {
  id?: number;
  type?: 'trainer' | 'client';
  firstName?: string;
  lastName?: string;
  email?: string;
  phone?: string | null;
  skypeID?: string | null;
  /** "YYYY-MM-DD". */
  birthDate?: string | null;
  /** In the body unit that the profile was asked for: centimetres or inches. */
  height?: number | string | null;
  sex?: string | null;
  activeLevel?: string | null;
  country?: string;
  province?: string;
  city?: string;
  /** An id of the time-zone list; 0 is none. */
  timezone?: number;
  settings?: {
    units?: ProfileUnits;
    fmsType?: string;
    /** Days ahead that a client sees in the calendar; 0 means everything. */
    trainingPlanVisibleDay?: number;
    enableSignin?: boolean;
    enableMessage?: boolean;
  };
  addons?: Record<string, unknown>;
  setup?: { joinedDate?: string; setupDate?: string };
  trainerBiography?: string;
  trainerID?: number | null;
  trainerName?: string | null;
  locationID?: number | null;
  /** Of a client: "active", "pending", "deactivated" or "deleted". */
  status?: string;
  tags?: { system?: string[]; user?: string[] };
  certificates?: string[];
  services?: number[];
  referralCode?: string;
  profileIconUrl?: string | null;
  /** 0 without a picture. */
  profileIconVersion?: number;
  coverVideo?: VideoRecord | null;
  allowEditProfile?: boolean;
  isTestClient?: boolean;
  /** These three are UTC, "YYYY-MM-DD HH:mm:ss". */
  latestSignedIn?: string;
  latestMessageDate?: string;
  latestResponseDate?: string;
  /** Local time of the last download, "YYYY-MM-DD HH:mm:ss". A profile without it counts as fresh. */
  timestamp?: string;
}

/** What a save sends. A user's units travel beside the other fields, not in `settings`. */
export interface ProfileChanges extends UserProfile {
  unitBodystats?: string;
  unitDistance?: string;
  unitWeight?: string;
}

/** How the cache holds what was saved. */
export function toCached({ unitBodystats, unitDistance, unitWeight, ...profile }: ProfileChanges): UserProfile {
  if (!unitBodystats && !unitDistance && !unitWeight) return profile;
  const units = {
    ...(unitBodystats && { bodystats: unitBodystats }),
    ...(unitDistance && { distance: unitDistance }),
    ...(unitWeight && { weight: unitWeight }),
  };
  return { ...profile, settings: { ...profile.settings, units } };
}

export type GroupLevel = 'all' | 'mention' | 'none';
export interface GroupNotification {
  threadId: number;
  /** Absent until the service has told. */
  notification?: GroupLevel | undefined;
}

export interface UserProfileState {
  [userId: number]: UserProfile;
  /** What the user has earned by referrals, in dollars. */
  credit?: number;
  userGroups?: UserGroupRecord[];
  /** The level last read or set for one group's thread. */
  groupNotification?: GroupNotification;
}

/** What a profile holds in the user's units. */
export const HEIGHT: UnitNames = { height: 'unitBodystats' };

/** Whose profiles there are. */
export const cachedIds = (state: UserProfileState): number[] =>
  Object.keys(state)
    .filter((name) => /^\d+$/.test(name))
    .map(Number);

/** Beside the profiles that are always needed. An owner has thousands of clients. */
const STORED_AT_MOST = 200;

/** What outlives a restart: these profiles, and of the others those that were loaded last. */
export function toStored(state: UserProfileState, ids: (number | null | undefined)[]): UserProfileState {
  const loadedAt = (id: number) => state[id]?.timestamp ?? '';
  const latest = cachedIds(state)
    // Without a time they would never count as old.
    .filter(loadedAt)
    .sort((a, b) => Number(loadedAt(b) > loadedAt(a)) - Number(loadedAt(b) < loadedAt(a)))
    .slice(0, STORED_AT_MOST);
  const stored = new Set([...ids, ...latest]);
  return Object.fromEntries(Object.entries(state).filter(([name]) => !/^\d+$/.test(name) || stored.has(Number(name))));
}

/** What a profile is opened for. */
export const OPEN_MODE = { SWITCH_INTO: 'SWITCH_INTO', POP_UP: 'POP_UP', OWN: 'OWN' } as const;
export type OpenMode = keyof typeof OPEN_MODE;

export const clientStatus = {
  active: 'active',
  deactivated: 'deactivated',
  pending: 'pending',
  deleted: 'deleted',
  // Members of the record by which a client's status is set.
  accountStatus: 'accountStatus',
  enableSignin: 'enableSignin',
  enableMessage: 'enableMessage',
} as const;
