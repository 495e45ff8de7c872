import { randomUUID } from 'node:crypto';

/** Who is signed in, by the tokens that they were given. */
export function createSessions() {
  const byAccessToken = new Map<string, { userID: number; refreshToken: string }>();
  const byRefreshToken = new Map<string, number>();
  const loginTokens = new Map<string, number>();
  const connectionTokens = new Map<string, number>();

  const start = (userID: number) => {
    const token = { access_token: randomUUID(), refresh_token: randomUUID(), token_type: 'Bearer' };
    byAccessToken.set(token.access_token, { userID, refreshToken: token.refresh_token });
    byRefreshToken.set(token.refresh_token, userID);
    return token;
  };
  const isOf = (userID: number | undefined, owner: number) => userID === undefined || userID === owner;

  return {
    start,
    userOf: (accessToken: string) => byAccessToken.get(accessToken)?.userID,
    /** New tokens for a refresh token, which works once. */
    renew(refreshToken: string) {
      const userID = byRefreshToken.get(refreshToken);
      byRefreshToken.delete(refreshToken);
      return userID === undefined ? undefined : start(userID);
    },
    end(refreshTokens: string[]) {
      for (const token of refreshTokens) byRefreshToken.delete(token);
      for (const [accessToken, { refreshToken }] of byAccessToken)
        if (refreshTokens.includes(refreshToken)) byAccessToken.delete(accessToken);
    },
    /** Access tokens run out; the refresh tokens go on. Without a user id: everybody's. */
    expire(userID?: number) {
      for (const [token, { userID: owner }] of byAccessToken) if (isOf(userID, owner)) byAccessToken.delete(token);
    },
    /** Refresh tokens are refused from now on: the next expired access token signs the user out. */
    refuseRefresh(userID?: number) {
      for (const [token, owner] of byRefreshToken) if (isOf(userID, owner)) byRefreshToken.delete(token);
    },
    /** A token for the pages on which a user links an outside service. */
    newConnectionToken(userID: number) {
      const token = randomUUID();
      connectionTokens.set(token, userID);
      return token;
    },
    userOfConnection: (token: string) => connectionTokens.get(token),
    /** A token that a notification carries to sign this user in, once. */
    newLoginToken(userID: number) {
      const token = randomUUID();
      loginTokens.set(token, userID);
      return token;
    },
    takeLoginToken(token: string) {
      const userID = loginTokens.get(token);
      loginTokens.delete(token);
      return userID;
    },
  };
}
