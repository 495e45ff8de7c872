import { serverConfig } from '@/api/serverConfig';
import { InternalDomainUrl } from '@/core/config';

// Pages of the service on which an account of an outside service is linked. They read their values as they stand.

/** As the linking page knows the services. */
export const APP_ID = { fitbit: 1, mfp: 2 } as const;

const toPage = (page: string, query: Record<string, string | number>) =>
  `${page}?${Object.entries(query)
    .map(([key, value]) => `${key}=${value}`)
    .join('&')}`;

export const connectWebpageLink = (appID: number, userID: number, token: string): string =>
  toPage(`https://api.${InternalDomainUrl}/v01/oAuthConnect.ashx`, {
    mode: 'link',
    appID,
    userID,
    token,
    from: 'TI',
    // So that no browser shows a page that it has kept.
    numr: Math.random(),
  });

export const withingsLink = (mode: 'link' | 'unlink', user: number, loginToken: string): string =>
  toPage(`https://api.${serverConfig.domainUrl}/v01/withingsLink.ashx`, {
    user,
    loginToken,
    mode,
    from: 'TI',
    ...(mode === 'link' && { numr: 'sdkldfklfdsd' }),
  });
