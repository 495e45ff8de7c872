import {
  APIVersion,
  endpoints,
  InternalDomain,
  isDeveloperBuild,
  specialLoginName,
  specialLoginPassword,
  toDomainUrl,
} from '@/core/config';
import { storage } from '@/platform/storage';

/** The label that a developer chose for the next starts. */
const STORED = 'developer.endpoint';

const isListed = (label: string | null): label is string => label !== null && endpoints.includes(label);

export function getEndpoint(isDeveloper = isDeveloperBuild): string {
  const chosen = isDeveloper ? storage.get(STORED) : null;
  return isListed(chosen) ? chosen : InternalDomain;
}

/** Counts from the next start on. */
export function setEndpoint(label: string, isDeveloper = isDeveloperBuild): void {
  if (isDeveloper && isListed(label)) storage.set(STORED, label);
}

export const isSpecialLogin = (email: string, password: string, isDeveloper = isDeveloperBuild) =>
  isDeveloper && email === specialLoginName && password === specialLoginPassword;

/** All addresses of the service whose label this is. */
export function buildAddresses(domain: string) {
  const httpScheme = 'https';
  const domainUrl = toDomainUrl(domain);
  const api = `${httpScheme}://api.${domainUrl}`;
  const endsAt = (page: string) => ['quellorand://', `${api}/v01/${page}Success`, `${api}/v01/${page}Fail`];
  return {
    serverConfig: {
      apiVersion: APIVersion,
      httpScheme,
      domain,
      domainUrl,
      /** Base of every operation's address. */
      host: `${api}/${APIVersion}`,
    },
    /** Base of the live channel's address. */
    WebSocketUrl: `wss://api.${domainUrl}/v03/WebSocket/`,
    /** Visiting one of these ends the linking of the food diary, or of the scale. */
    mfpUrls: endsAt('QDZTI_MFP'),
    nokiaHealthMateUrls: endsAt('QDZTi_Withings'),
  };
}
export type ServerConfig = ReturnType<typeof buildAddresses>['serverConfig'];

/** Fixed for the run. */
export const { serverConfig, WebSocketUrl, mfpUrls, nokiaHealthMateUrls } = buildAddresses(getEndpoint());
