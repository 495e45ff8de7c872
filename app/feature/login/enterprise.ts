import { partnerLinks } from '@/core/config';
import { os } from '@/platform/os';
import { appCode, isCustomThemedApp } from '@/feature/branding/selectors';

/** Application ids of the partners' editions. */
export const EnterpriseEditions = { olvendar: 'com.quellorand.olvendar' } as const;

/** How the server is to check a partner's sign-in. */
const TYPE = { MEMBER: 'externalMember', TRAINER: 'externalEmployee' } as const;

const Olvendar = {
  TYPE,
  choices: [
    { id: TYPE.MEMBER, text: 'Member' },
    { id: TYPE.TRAINER, text: 'Trainer' },
  ],
  openLink: partnerLinks.app,
  downloadLink: os === 'ios' ? partnerLinks.iosStore : partnerLinks.androidStore,
  forgotPasswordLink: partnerLinks.forgotPassword,
} as const;

export function chooseLoginScreen(isCustomThemed: boolean, code: string) {
  if (!isCustomThemed) return 'LoginScreen';
  return code === EnterpriseEditions.olvendar ? 'EnterpriseOlvendarLogin' : 'LoginScreenQRVA';
}

export const Enterprise = {
  List: EnterpriseEditions,
  Olvendar,
  Routes: { loginScreen: () => chooseLoginScreen(isCustomThemedApp, appCode()) },
};
