/**
 * "https://api.example.com/v03/x" becomes "SERVICE/api.example.com/v03/x"; without a service the address stays. So does
 * one without a secure scheme: the local service hands such out, and they lead to it already.
 */
export const carry = (url: string, service: string | undefined) =>
  service === undefined
    ? url
    : url.replace(/^https:\/\//, `${service}/`).replace(/^wss:\/\//, `${service.replace(/^http/, 'ws')}/`);

/** The other way round: which address of the service is found there. */
export const carryBack = (url: string, service: string | undefined) =>
  service !== undefined && url.startsWith(`${service}/`) ? url.replace(`${service}/`, 'https://') : url;
