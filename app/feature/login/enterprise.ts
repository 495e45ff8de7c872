import type { RouteName } from '../../navigation/routeNames';
import { appCode, isCustomThemedApp } from '../branding/selectors';

/** Application ids of the partners' editions. */
export const EnterpriseEditions = { olvendar: 'com.quellorand.olvendar' } as const;

export function chooseLoginScreen(isCustomThemed: boolean, code: string): RouteName {
  if (!isCustomThemed) return 'LoginScreen';
  return code === EnterpriseEditions.olvendar ? 'EnterpriseOlvendarLogin' : 'LoginScreenQRVA';
}

export const Enterprise = {
  List: EnterpriseEditions,
  Routes: { loginScreen: () => chooseLoginScreen(isCustomThemedApp, appCode()) },
};
