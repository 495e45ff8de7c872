import * as edition from '@/platform/edition';
import type { RootState } from '@/root/types';
import * as Group from '@/base/settings/selectors';
import { readEdition } from './model';

/**
 * Which edition of the app runs, and the look of the signed-in user's business. To be used whole:
 * `import * as WhiteLabel from '…/branding/selectors'`.
 */
export const { isCustomThemedApp, isStandaloneApp } = readEdition(edition.editionType);

/** The id under which this build is installed. */
export const appCode = () => edition.appCode;

const addon = (state: RootState) => Group.settings(state)?.addons?.whiteLabel;

export const isPublished = (state: RootState) => addon(state)?.status === 'published';
/** The standard app, signed in to a business that has its own look. */
export const isPublishedQRVANomral = (state: RootState) => !isStandaloneApp && isPublished(state);
export const getGroupName = (state: RootState) => addon(state)?.name ?? '';

/** Goes up whenever the business changes one of its pictures. */
export const assetsVersion = (state: RootState) => addon(state)?.assets?.assetsVersion ?? null;
export const assetsIsUpToDate = (state: RootState) => {
  const fetched = state.brandingSettings.assetsVersion;
  return fetched !== null && fetched >= (assetsVersion(state) ?? 0);
};
export const iconID = (state: RootState) => addon(state)?.assets?.icon?.id;
export const tallLogoID = (state: RootState) => addon(state)?.assets?.tallLogo?.id;
export const splashScreenID = (state: RootState) => addon(state)?.assets?.splashScreen?.id;
export const topBarLogoID = (state: RootState) => addon(state)?.assets?.topBarLogo?.id;

/** @public */
export const iconUrl = (state: RootState) => state.brandingSettings.iconUrl;
export const tallLogoUrl = (state: RootState) => state.brandingSettings.tallLogoUrl;
export const splashScreenUrl = (state: RootState) => state.brandingSettings.splashScreenUrl;
/** @public */
export const topBarLogoUrl = (state: RootState) => state.brandingSettings.topBarLogoUrl;
export const getUrl = (file?: { url?: string } | null) => file?.url ?? '';
