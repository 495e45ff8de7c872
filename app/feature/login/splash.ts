import type { RootState } from '@/root/types';
import { accessToken } from '@/base/account/selectors';
import { isCustomThemedApp } from '@/feature/branding/selectors';

export const Splash = {
  /** A splash worth looking at for a moment: that of the signed-in user's business. */
  hasCustomSplash(state: RootState): boolean {
    const { isAppCustom, hasLogo, groupLogoUri } = state.brandingSettings;
    return Boolean(accessToken(state) && (isAppCustom || isCustomThemedApp || hasLogo || groupLogoUri));
  },
};
