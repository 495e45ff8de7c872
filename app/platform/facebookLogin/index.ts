import { randomUUID } from 'expo-crypto';
import { onLink, openLink } from '../links';
import type { FacebookLogin } from './types';

/** Under which the business has registered its app there. */
const appId = process.env.EXPO_PUBLIC_FACEBOOK_APP_ID ?? '';
const redirect = `fb${appId}://authorize`;

let current: string | null = null;
/** Ends the login that waits: the user has begun another one. */
let giveUp: (() => void) | undefined;

/** What a link back to the app says, before or after its "#". */
const readAnswer = (link: string) => new URLSearchParams(link.split(/[?#]/).slice(1).join('&'));

/** The login page opens in the phone's browser and leads back by a link. */
export const facebookLogin: FacebookLogin = {
  async login() {
    if (!appId) throw new Error('This app is not registered there');
    giveUp?.();
    // Only the answer to this very question counts.
    const state = randomUUID();
    const answer = new Promise<URLSearchParams | null>((resolve) => {
      const stop = onLink((link) => {
        const found = readAnswer(link);
        if (link.startsWith(redirect) && found.get('state') === state) finish(found);
      });
      const finish = (found: URLSearchParams | null) => {
        stop();
        giveUp = undefined;
        resolve(found);
      };
      giveUp = () => finish(null);
    });
    const query = { client_id: appId, redirect_uri: redirect, response_type: 'token', scope: 'public_profile', state };
    await openLink(`https://www.facebook.com/dialog/oauth?${new URLSearchParams(query)}`);
    const found = await answer;
    const error = found?.get('error');
    if (error && error !== 'access_denied') throw new Error(found?.get('error_description') ?? error);
    current = found?.get('access_token') ?? null;
    return current !== null;
  },
  logout() {
    current = null;
  },
  token: () => current,
};
