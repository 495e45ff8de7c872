import { carry, carryBack } from './carry';

/** Development builds can name a local service: EXPO_PUBLIC_SERVICE=http://10.0.2.2:8080 */
const service = __DEV__ ? process.env.EXPO_PUBLIC_SERVICE : undefined;

/** Where an address of the service is really found, for whoever loads it without `http`. */
export const locate = (url: string) => carry(url, service);
/** Which address of the service was loaded from there. */
export const addressOf = (url: string) => carryBack(url, service);

export const http = (url: string, init: RequestInit) => fetch(locate(url), init);
