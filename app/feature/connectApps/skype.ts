import { isTablet } from '@/core/appState';
import { androidDownloadLink, iOSDownloadLink } from '@/core/config';
import { os } from '@/platform/os';
import { openExternalApp } from './openExternalApp';

const getDownloadLink = () => {
  if (os === 'android') return androidDownloadLink.skype;
  return isTablet() ? iOSDownloadLink.skypeIpad : iOSDownloadLink.skype;
};

/** Calls this person, or shows where the app for it can be had. */
export const callOnSkype = (name: string): Promise<void> =>
  openExternalApp(`skype:${encodeURIComponent(name)}?call`, getDownloadLink());
