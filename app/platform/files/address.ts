const SCHEME = 'file://';

/** A local path as an address, which every part of the phone takes. What has a scheme stays, as all that browsers know. */
export const toAddress = (path: string) =>
  path.startsWith('/') ? `${SCHEME}${path.split('/').map(encodeURIComponent).join('/')}` : path;

/** The other way round: other apps, and viewers of files, want a plain path. */
export const toPath = (address: string) =>
  address.startsWith(SCHEME) ? decodeURIComponent(address.slice(SCHEME.length)) : address;
