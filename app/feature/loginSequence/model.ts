export interface LoginSequenceState {
  /** Notifications were permitted when the first data were downloaded. */
  permissions: boolean;
  /** The business's own app icon was set. */
  iconSet: boolean;
}

export type SetupStep =
  | 'settingUp'
  | 'appIcon'
  | 'welcomeVideo'
  | 'profilePicture'
  | 'notifications'
  | 'emailNotifications'
  | 'onBoardingVideo';

export type VideoStep = 'welcomeVideo' | 'onBoardingVideo';
/** Steps that ask for something. */
export type ButtonStep = Exclude<SetupStep, 'settingUp' | VideoStep>;

/** All steps that a user of each role may pass, in this order. */
export const CLIENT_SCREENS: readonly SetupStep[] = [
  'settingUp',
  'appIcon',
  'welcomeVideo',
  'profilePicture',
  'notifications',
  'emailNotifications',
  'onBoardingVideo',
];
export const TRAINER_SCREENS = CLIENT_SCREENS.filter((step) => step !== 'welcomeVideo');
export const OWNER_SCREENS = TRAINER_SCREENS.filter((step) => step !== 'profilePicture');

/** Below the progress bar, by the number of documents that are there. */
export const settingUpTitles = ['', 'Downloading settings', 'Downloading profile', 'Setting up your app'] as const;

/**
 * The step after this one. While a step shows, it may become needless itself (the picture was uploaded): its successor
 * is then the next one of the role's whole list that is still to be passed.
 */
export function findNextStep(
  current: SetupStep | undefined,
  screens: readonly SetupStep[],
  initialScreens: readonly SetupStep[],
): SetupStep | undefined {
  if (!current || !initialScreens.includes(current)) return undefined;
  return initialScreens.slice(initialScreens.indexOf(current) + 1).find((step) => screens.includes(step));
}
