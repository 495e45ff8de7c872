import type { Dispatch } from 'redux';
import type { GroupPermission } from '@/base/settings/model';
import { openMessengerPrivateThreads, sendAutoMessage } from '@/feature/messenger/actions';
import type { UserProfile } from '@/feature/profile/model';
import { showAlert } from '@/platform/alert';
import { buildActionSheet, type ActionSheetOption, type ShowActionSheet } from '@/ui/components/sheet/actionSheet';
import { profile as texts } from '@/ui/texts/profile';
import * as actions from '@/feature/clientAdmin/actions';

const { moreMenu, cancel } = texts;

export interface Client {
  id: number;
  profile: UserProfile;
  /** What the business lets the trainer do. */
  permission: GroupPermission;
}

/** Asks before what cannot be taken back, or stops a client's access. */
const confirm = (title: string, message: string, text: string, onPress: () => void) =>
  showAlert(title, message, [
    { text, style: 'destructive', onPress },
    { text: cancel, style: 'cancel' },
  ]);

/** All that a trainer can do to this client, as far as the client's state and the business allow it. */
export function getMoreOptions(client: Client, dispatch: Dispatch, showSheet: ShowActionSheet): ActionSheetOption[] {
  const { id, profile, permission } = client;
  const { allowManageClient = false, ssoMute = false } = permission;
  const access = { enableSignin: false, enableMessage: false, ...profile.settings };
  const isActive = profile.status === 'active';
  const isPending = profile.status === 'pending';
  const change = (status: actions.ClientStatus) => () => dispatch(actions.setStatus(id, status));
  /** Offers what is not so yet. */
  const choose = (name: keyof typeof access, title: string, on: string, off: string) =>
    buildActionSheet(
      [{ option: access[name] ? off : on, action: change({ [name]: !access[name] }) }, { option: cancel }],
      showSheet,
      title,
    );
  return [
    {
      option: moreMenu.deactivate,
      hide: !allowManageClient || !isActive,
      disable: profile.isTestClient === true,
      action: () =>
        confirm(
          texts.deactivateClient,
          texts.deactivateClientWarning,
          moreMenu.deactivate,
          change({ accountStatus: 'deactivated' }),
        ),
    },
    {
      option: moreMenu.copySetupLink,
      hide: !isActive || ssoMute,
      action: () => dispatch(actions.getSetupLink(id)),
    },
    {
      option: moreMenu.changeSignInAccess,
      hide: !isActive,
      action: choose(
        'enableSignin',
        moreMenu.signInAccessTitle,
        moreMenu.enableSignInAccess,
        moreMenu.disableSignInAccess,
      ),
    },
    {
      option: moreMenu.changeInAppMessaging,
      hide: !isActive || !access.enableSignin,
      action: choose('enableMessage', moreMenu.messengerTitle, moreMenu.twoWayMessaging, moreMenu.oneWayMessaging),
    },
    {
      option: moreMenu.viewAllPrivateMessages,
      hide: isPending,
      action: () => dispatch(openMessengerPrivateThreads(id)),
    },
    {
      option: moreMenu.delete,
      hide: !allowManageClient || isPending,
      action: () =>
        confirm(texts.deleteClient, texts.deleteClientWarning, moreMenu.delete, () => dispatch(actions.deleteUser(id))),
    },
    { option: cancel },
  ];
}

/** What the client can be sent again. */
export const getResendOptions = ({ id, permission }: Client, dispatch: Dispatch): ActionSheetOption[] => [
  {
    option: moreMenu.invitation,
    hide: permission.ssoMute === true,
    action: () => dispatch(actions.sendWelcomeEmail(id)),
  },
  { option: moreMenu.consultationForm, action: () => dispatch(actions.sendConsultationForm(id)) },
  {
    option: moreMenu.resetPassword,
    hide: permission.ssoMute === true,
    action: () => dispatch(actions.sendResetPasswordEmail(id)),
  },
  { option: cancel },
];

/** Outside apps that clients connect, in the order of the profile. `how` is part of a sentence. */
const APPS = {
  appleWatch: { name: 'Apple Watch', title: 'Apple watch', how: 'connect', type: 'healthKitInstruction' },
  mfp: { name: 'MyFitnessPal', title: 'MyFitnessPal', how: 'download and connect', type: 'mfpInstruction' },
  fitbit: { name: 'Fitbit', title: 'Fitbit', how: 'download and connect', type: 'fitbitInstruction' },
  withings: { name: 'Withings', title: 'Withings', how: 'connect', type: 'withingsInstruction' },
} as const;

export function getConnectableApps({ id, profile }: Client, hasHealthKit: boolean, dispatch: Dispatch) {
  const { mfpConnected, fitbitConnected, withingsConnected, healthKit } = (profile.addons ?? {}) as Addons;
  const isConnected = {
    appleWatch: healthKit?.connected,
    mfp: mfpConnected,
    fitbit: fitbitConnected,
    withings: withingsConnected,
  };
  const images = Object.keys(APPS) as (keyof typeof APPS)[];
  return images
    .filter((image) => image !== 'appleWatch' || hasHealthKit)
    .map((image) => {
      const { name, title, how, type } = APPS[image];
      const ask = () =>
        showAlert(
          `Send ${profile.firstName ?? ''} instructions to connect the ${title} app?`,
          `Do you want to send an auto-message with instructions on how to ${how} the ${title} app?`,
          [
            { text: 'DO NOT SEND', style: 'cancel' },
            { text: 'SEND', onPress: () => dispatch(sendAutoMessage(id, type)) },
          ],
        );
      return { name, image, isConnected: isConnected[image] === true, onAsk: ask };
    });
}

interface Addons {
  mfpConnected?: boolean;
  fitbitConnected?: boolean;
  withingsConnected?: boolean;
  healthKit?: { connected?: boolean };
}
