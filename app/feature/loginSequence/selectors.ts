import { bypassGroup } from '@/core/config';
import { os } from '@/platform/os';
import type { Os } from '@/platform/os/types';
import type { RootState } from '@/root/types';
import * as User from '@/base/account/selectors';
import { isPublished, isStandaloneApp } from '@/feature/branding/selectors';
import * as Group from '@/base/settings/selectors';
import { CLIENT_SCREENS, OWNER_SCREENS, TRAINER_SCREENS, type SetupStep } from './model';

/** The signed-in user's profile, settings and business settings: without these three the app cannot work. */
export function countDocuments(state: RootState): number {
  const self = User.signedInId(state);
  return [state.userProfile, state.userSettings, state.groupSettings].filter((documents) => documents[self]).length;
}
export const isDownloaded = (state: RootState) => countDocuments(state) === 3;

/** All steps of the user's role, which is known once the profile is there. */
export function initialScreens(state: RootState): readonly SetupStep[] {
  if (User.profileById(state, User.signedInId(state))) {
    if (User.isClient(state)) return CLIENT_SCREENS;
    if (User.isTrainer(state)) return User.isOwner(state) ? OWNER_SCREENS : TRAINER_SCREENS;
  }
  return ['settingUp'];
}

const isSetUp = (state: RootState) => User.own.settings(state).hasMobileSetup === true;

/** Only phones by Apple can change the icon of an app. A business's own app has its icon already. */
function hasOwnIcon(state: RootState, phone: Os): boolean {
  const { groupID } = state.user;
  const business = Group.settings(state);
  const isIconMissing = !business?.themes?.icon && state.loginSequence.iconSet;
  return (
    phone === 'ios' &&
    !isStandaloneApp &&
    isPublished(state) &&
    !Group.velmo(business) &&
    !isIconMissing &&
    groupID !== bypassGroup
  );
}

const isNeeded: Record<SetupStep, (state: RootState, phone: Os) => boolean> = {
  settingUp: () => true,
  appIcon: hasOwnIcon,
  welcomeVideo: (state) => Group.hasWelcomeVideo(Group.settings(state)) && !isSetUp(state),
  profilePicture: (state) => !User.hasProfilePicture(User.profile(state, User.signedInId(state))),
  notifications: (state, phone) => phone === 'ios' || !state.loginSequence.permissions,
  emailNotifications: (state) => !User.isEmailNotificationsTurnedOff(state),
  onBoardingVideo: (state) => !isSetUp(state),
};

/** The steps that this user is to pass, as things stand. */
export const screens = (state: RootState, phone = os) =>
  initialScreens(state).filter((step) => isNeeded[step](state, phone));
