import { InternalDomainUrl, RequestTimeout } from '@/core/config';
import { send } from './httpClient';

type Extras = object | string | null;

/** A developer's choice of another service doesn't reach this page. */
const PAGE = `https://api.${InternalDomainUrl}/v01/usage.ashx`;

/** Tells what users do with the app. Has its own way to the service, without the common headers. */
export function createQdUsageService() {
  const formatQuery = (
    userID: number | undefined,
    eventAction: string,
    loginFrom: string,
    extraParams?: Extras,
    label?: string | null,
  ) =>
    `${PAGE}?action=throwEvent&userID=${userID}&eventAction=${encodeURI(eventAction)}&loginFrom=${loginFrom}` +
    (label ? `&label=${encodeURIComponent(label)}` : '') +
    (extraParams ? `&extraParams=${encodeURIComponent(JSON.stringify(extraParams))}` : '');

  return {
    formatQuery,
    /** What belongs to the event goes into the body and never into the address. */
    throwEvent: async (
      userID: number | undefined,
      eventAction: string,
      loginFrom: string,
      extraParams?: Extras,
      label?: string | null,
    ) => {
      const { data } = await send({
        url: formatQuery(userID, eventAction, loginFrom, null, label),
        method: 'POST',
        headers: typeof extraParams === 'string' ? {} : { 'Content-Type': 'application/json' },
        body: extraParams ?? {},
        timeout: RequestTimeout,
      });
      return data;
    },
  };
}
