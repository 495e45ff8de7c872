import { ignoreElements, merge, Subject, tap } from 'rxjs';
import { RequestError, type Headers } from '@/api/httpClient';
import { appLoggedIn, appRehydrateFinished, clearData } from '@/core/actions';
import { ofAction, type Action } from '@/base/effects/epic';
import { logoutClearUserData, logoutUser, updateToken } from '@/base/account/actions';
import type { Token } from '@/base/account/model';
import { loginSuccess, showTos } from '@/feature/login/actions';
import type { AppEpic } from '@/root/types';
import * as User from '@/base/account/selectors';

const isUnauthorized = (error: unknown): error is RequestError =>
  error instanceof RequestError && error.response?.status === 401;

/**
 * An access token that has expired is renewed unseen: the requests that the service refused for it wait for the one
 * renewal and are then sent again. A renewal under way outlives a restart of the effects.
 */
export function createTokenRefreshEpic(): AppEpic {
  const result$ = new Subject<Action>();
  let renewal: Promise<string> | null = null;
  /** What the last renewal gave. A request that left before it may be refused after it. */
  let latest: string | null = null;

  return (action$, store, { RequestService, SharedGroupPrefs, oAuth2Service }) => {
    /** Gives the new "Authorization". */
    async function renew(): Promise<string> {
      const state = store.getState();
      const userId = User.signedInId(state);
      const refreshToken = User.refreshToken(state);
      // Tokens that arrive for a user who left meanwhile must not sign them in again, nor the next one out.
      const isSameSession = () => User.refreshToken(store.getState()) === refreshToken;

      let token: Token;
      try {
        ({ data: token } = await oAuth2Service.refreshToken(userId, refreshToken ?? '', User.accessToken(state) ?? ''));
      } catch (error) {
        if (isUnauthorized(error) && isSameSession()) {
          // What fails with it is no news on the sign-in page.
          RequestService.abandonAnswers();
          result$.next(logoutUser());
        }
        throw error;
      }
      if (!isSameSession()) throw new Error('The user signed out while the token was renewed');
      // A refusal can come with a success status, too.
      if (!token.access_token) throw new Error('The service gave no new token');
      const authorization = `${token.token_type} ${token.access_token}`;
      RequestService.updateHeaders({ Authorization: authorization });
      SharedGroupPrefs.setAuthData(token.access_token, token.refresh_token, userId);
      result$.next(updateToken(token));
      latest = authorization;
      return authorization;
    }

    /** Gives a refused request its new headers. */
    async function repair(error: unknown): Promise<Headers> {
      if (!isUnauthorized(error)) throw error;
      const isOutdated = latest !== null && error.config.headers.Authorization !== latest;
      if (!renewal && !isOutdated) {
        const mine = renew().finally(() => {
          if (renewal === mine) renewal = null;
        });
        renewal = mine;
      }
      const Authorization = (await renewal) ?? latest ?? '';
      return { ...error.config.headers, Authorization };
    }

    const install = () => {
      if (User.token(store.getState())) RequestService.addResponseInterceptor(repair);
    };
    install();

    return merge(
      result$,
      action$.pipe(ofAction(loginSuccess, showTos, appLoggedIn, appRehydrateFinished), tap(install), ignoreElements()),
      action$.pipe(
        ofAction(logoutUser, logoutClearUserData),
        tap(() => RequestService.removeResponseInterceptor()),
        ignoreElements(),
      ),
      // Late answers would bring the data back that are just being cleared.
      action$.pipe(
        ofAction(clearData),
        tap(() => {
          RequestService.abandonAnswers();
          // The next user's requests must not wait for it.
          renewal = null;
          latest = null;
        }),
        ignoreElements(),
      ),
    );
  };
}

export const tokenRefreshEpic = createTokenRefreshEpic();
