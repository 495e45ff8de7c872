import { carry, carryBack } from './carry';

/** The page's own server plays the service. Gives where an address of the service is really found. */
export const locate = (url: string) => carry(url, location.origin);
/** Which address of the service was loaded from there. */
export const addressOf = (url: string) => carryBack(url, location.origin);

export const http = (url: string, init: RequestInit) => fetch(locate(url), init);
