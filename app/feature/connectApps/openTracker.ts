import { androidCustomURI, androidDownloadLink, customURI, iOSDownloadLink } from '@/core/config';
import { os } from '@/platform/os';
import { openExternalApp } from './openExternalApp';

const [links, stores] = os === 'android' ? [androidCustomURI, androidDownloadLink] : [customURI, iOSDownloadLink];

/** Opens the app in which a client writes down what they eat, or the page where it can be had. */
export const openTracker = (app: 'mfp' | 'fitbit'): Promise<void> => openExternalApp(links[app], stores[app]);
