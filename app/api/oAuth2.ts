import { oAuthClientID, oAuthClientSecret, RequestTimeout } from '@/core/config';
import type { Token } from '@/base/account/model';
import { answersOf } from './answers';
import { record, text } from './forms';
import { send } from './httpClient';
import { clientHeaders, fetchJsonCompat, type RequestService } from './requestService';

/** What every request of a user carries, and what renews it. */
export const tokenForm = record<Token>({ access_token: text, refresh_token: text, token_type: text });

/** Tokens. */
export function createOAuth2Service(request: RequestService) {
  const { answer$, data$ } = answersOf(request);
  return {
    /** For the pages that connect outside services. */
    getConnectionToken$: () =>
      answer$('/oAuth2/getConnectionToken', {}, record<{ connectionToken: string }>({ connectionToken: text })),
    expireToken$: (token: Token) => answer$('/oAuth2/expireAccessToken', token),
    /** Goes past the request service, whose answer to an expired token is this very call. */
    refreshToken: async (userID: number, refreshToken: string, accessToken: string) =>
      fetchJsonCompat(
        await send<Token>({
          url: `${request.host}/oAuth2/token`,
          method: 'POST',
          headers: { ...clientHeaders, Authorization: `Bearer ${accessToken}` },
          body: {
            userID,
            refresh_token: refreshToken,
            grant_type: 'refresh_token',
            client_id: oAuthClientID,
            client_secret: oAuthClientSecret,
          },
          timeout: RequestTimeout,
        }),
      ),
    /** Exchanges the token of an earlier app. */
    migrateToken$: (userID: number, token: unknown) => data$('oAuth2/migrateToken', { userID, token }, tokenForm),
  };
}
