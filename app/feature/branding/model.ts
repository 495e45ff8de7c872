import type { BrandingData } from '@/ui/theme/model';

/** What the app took over from the signed-in business's look. */
export interface BrandingSettings extends BrandingData {
  /** Of the pictures below; null before any were fetched. */
  assetsVersion: number | null;
  iconUrl: string;
  tallLogoUrl: string;
  splashScreenUrl: string;
  topBarLogoUrl: string;
}

/**
 * "QRVA_ENTERPRISE" and "QRVA_BLACK" are a business's own app with colours and pictures of its own, "QRVA_NORMAL" one
 * that looks like the standard app. Any other type is the standard app.
 */
export const readEdition = (type: string) => {
  const isCustomThemedApp = type === 'QRVA_ENTERPRISE' || type === 'QRVA_BLACK';
  return { isCustomThemedApp, isStandaloneApp: isCustomThemedApp || type === 'QRVA_NORMAL' };
};
