import { iOSDownloadLink } from '@/core/config';
import { showAlert } from '@/platform/alert';
import { canOpenLink, openLink } from '@/platform/links';
import { os } from '@/platform/os';
import { dialogs } from './texts/dialogs';

/** Opens the first of these links that something on the phone answers to. */
async function openFirst(links: string[], failure: string = dialogs.errorOpenLink): Promise<void> {
  try {
    for (const link of links) if (await canOpenLink(link)) return await openLink(link);
    showAlert(failure);
  } catch (error) {
    showAlert(error instanceof Error ? error.message : String(error));
  }
}

export const openApp = (link: string, failure?: string): Promise<void> => openFirst([link], failure);
export const openAppOrBrowser = (app: string, page: string): Promise<void> => openFirst([app, page]);

/** A number may be written with blanks, its link may not. */
export const makePhoneCall = (number: string, failure?: string) => openApp(`tel:${number.replace(/\s/g, '')}`, failure);

/** Shows a place in the phone's own maps, under the given name. */
export function openMap(latitude: number, longitude: number, label = ''): Promise<void> {
  const point = `${latitude},${longitude}`;
  const name = encodeURIComponent(label).replaceAll('%40', '@');
  return openApp(os === 'android' ? `geo:0,0?q=${point}(${name})` : `maps:0,0?q=${name}@${point}`);
}

const toProfile = (app: string, page: string) => (name: string) =>
  openAppOrBrowser(`${app}${encodeURIComponent(name)}`, `${page}${encodeURIComponent(name)}`);

export const openFacebook = toProfile('fb://profile/', 'https://www.facebook.com/');
export const openTwitter = toProfile('twitter://user?username=', 'https://twitter.com/');
export const openInstagram = toProfile('instagram://user?username=', 'https://www.instagram.com/');
export const openSleepWatchApp = () => openAppOrBrowser('sleepwatch://', iOSDownloadLink.sleepWatchApp);
