import type { PartialTheme } from '@/ui/theme/model';

/** The server's document about how a user wants the app. A member that was never set is absent. */
export interface UserSettings {
  unitBodystat?: 'cm' | 'inches';
  unitDistance?: 'km' | 'miles';
  unitWeight?: 'kg' | 'lbs';
  unitPercent?: string;
  unitSteps?: string;
  unitBloodPressure?: string;
  unitRestingHeartRate?: string;
  unitSleep?: string;
  /** A trainer's level, see `trainerTypes`. */
  level?: number;
  /** In-app notifications by kind. */
  notification?: Record<string, boolean>;
  /** E-mail notifications by kind. */
  email?: Record<string, boolean>;
  mobileVideoQuality?: 1 | 2 | 3;
  feature?: Record<string, boolean>;
  /** Whole hour from 5 to 22; 0 is off. */
  reminderTime?: number;
  nutritionTrackingPerference?: string;
  fitbitConnected?: boolean;
  withingsConnected?: boolean;
  mfpConnected?: boolean;
  healthKit?: { connected?: boolean; hasAppleWatch?: boolean };
  hasNewNotification?: boolean;
  /** The set-up after the first sign-in is done. */
  hasMobileSetup?: boolean;
  isFirstSignin?: boolean;
  /** Null or empty: not connected. */
  FbToken?: string | null;
}

/** Which flag says that an outside app is connected. */
export const connectedType = { withings: 'withingsConnected', mfp: 'mfpConnected', fitbit: 'fitbitConnected' } as const;
export type ConnectedFlag = (typeof connectedType)[keyof typeof connectedType];

/** The service replaces nested records whole, such as `email`: changes to one are laid over what it holds. */
export const layOver = (stored: UserSettings = {}, changes: UserSettings): UserSettings => ({
  ...changes,
  ...(changes.notification && { notification: { ...stored.notification, ...changes.notification } }),
  ...(changes.email && { email: { ...stored.email, ...changes.email } }),
  ...(changes.feature && { feature: { ...stored.feature, ...changes.feature } }),
});

export interface UserSettingsState {
  [userId: number]: UserSettings;
}

/** A video that a trainer uploaded. */
export interface VideoRecord {
  id?: number;
  storageType?: string;
  thumbnailUrls?: Record<string, string | null>;
  /** "ready", "processing" … */
  status?: string;
  videoUrls?: Record<string, string> | null;
}

type BrandingAsset = { id?: number };
type Switch = { enabled?: boolean };

export interface GroupAddons {
  whiteLabel?: {
    /** "published" when the business's own edition is live. */
    status?: string;
    name?: string;
    assets?: {
      assetsVersion?: number;
      icon?: BrandingAsset;
      tallLogo?: BrandingAsset;
      splashScreen?: BrandingAsset;
      topBarLogo?: BrandingAsset;
    };
  };
  fms?: unknown;
  appointment?: unknown;
  payment?: unknown;
  earnFreeMonths?: unknown;
  habits?: Switch;
  healthKit?: Switch;
  videoCall?: Switch;
  /** The partner's exercise library. */
  velmo?: unknown;
}

export interface GroupPermission {
  allowManageClient?: boolean;
  allowClientDeleteScheduled?: boolean;
  showFreeStyleWorkout?: boolean;
  showSystemHabitsLibrary?: boolean;
  enableTrainerProfile?: boolean;
  enableClientSupport?: boolean;
  ssoMute?: boolean;
  adminEditCustomExercisesEnabled?: boolean;
  managerEditCustomExercisesEnabled?: boolean;
  sharedEditCustomExercisesEnabled?: boolean;
  trainerEditCustomExercisesEnabled?: boolean;
}

/** The server's document about a business. */
export interface GroupSettings {
  groupName?: string;
  addons?: GroupAddons;
  permission?: GroupPermission;
  /** By how many percent a nutrition goal may be missed. */
  compliance?: { nutritionDeviation?: number | null };
  socialMedia?: { facebook?: string; twitter?: string; instagram?: string };
  hasLogo?: boolean;
  logoUrl?: string;
  /** The business's look. */
  themes?: PartialTheme & { splashSettings?: object | null; icon?: unknown };
  welcomeVideo?: VideoRecord | null;
}

/** Only the signed-in user's own id is ever a key. */
export type GroupSettingsState = Record<number, GroupSettings>;
