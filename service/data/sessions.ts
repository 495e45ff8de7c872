import { createHmac, randomBytes } from 'node:crypto';

const sign = (text: string) => createHmac('sha256', 'for development only').update(text).digest('hex').slice(0, 24);

/** Names its user and the time, so that a service that was started anew still knows it. */
function newToken(userID: number) {
  const text = `${userID}-${Date.now()}-${randomBytes(9).toString('hex')}`;
  return `${text}-${sign(text)}`;
}

/** Who is signed in, by the tokens that they were given. */
export function createSessions() {
  const startTime = Date.now();
  const byAccessToken = new Map<string, { userID: number; refreshToken: string }>();
  const byRefreshToken = new Map<string, number>();
  const loginTokens = new Map<string, number>();
  const connectionTokens = new Map<string, number>();
  /** Tokens of earlier runs, until they are said to have expired. */
  const earlier = { access: true, refresh: true };
  const ended = new Set<string>();

  /** Whose a token is or was, until its user signs out. */
  const read = (token: string) => {
    const [userID, time, random, signature] = token.split('-');
    const isOurs = signature === sign(`${userID}-${time}-${random}`);
    return isOurs && !ended.has(token) ? { userID: Number(userID), time: Number(time) } : undefined;
  };
  const ownerInEarlierRun = (token: string, kind: keyof typeof earlier) => {
    const { userID, time = Infinity } = read(token) ?? {};
    return time < startTime && earlier[kind] ? userID : undefined;
  };

  const start = (userID: number) => {
    const token = { access_token: newToken(userID), refresh_token: newToken(userID), token_type: 'Bearer' };
    byAccessToken.set(token.access_token, { userID, refreshToken: token.refresh_token });
    byRefreshToken.set(token.refresh_token, userID);
    return token;
  };
  const isOf = (userID: number | undefined, owner: number) => userID === undefined || userID === owner;

  return {
    start,
    read,
    userOf: (accessToken: string) => byAccessToken.get(accessToken)?.userID ?? ownerInEarlierRun(accessToken, 'access'),
    /** New tokens for a refresh token, which works once. */
    renew(refreshToken: string) {
      const userID = byRefreshToken.get(refreshToken) ?? ownerInEarlierRun(refreshToken, 'refresh');
      byRefreshToken.delete(refreshToken);
      ended.add(refreshToken);
      return userID === undefined ? undefined : start(userID);
    },
    end(refreshTokens: string[]) {
      const accessTokens = [...byAccessToken].flatMap(([token, { refreshToken }]) =>
        refreshTokens.includes(refreshToken) ? [token] : [],
      );
      for (const token of [...refreshTokens, ...accessTokens]) {
        byRefreshToken.delete(token);
        byAccessToken.delete(token);
        ended.add(token);
      }
    },
    /** Access tokens run out; the refresh tokens go on. Without a user id: everybody's. */
    expire(userID?: number) {
      earlier.access = false;
      for (const [token, { userID: owner }] of byAccessToken) if (isOf(userID, owner)) byAccessToken.delete(token);
    },
    /** Refresh tokens are refused from now on: the next expired access token signs the user out. */
    refuseRefresh(userID?: number) {
      earlier.refresh = false;
      for (const [token, owner] of byRefreshToken) if (isOf(userID, owner)) byRefreshToken.delete(token);
    },
    /** A token for the pages on which a user links an outside service. */
    newConnectionToken(userID: number) {
      const token = newToken(userID);
      connectionTokens.set(token, userID);
      return token;
    },
    userOfConnection: (token: string) => connectionTokens.get(token),
    /** A token that a notification carries to sign this user in, once. */
    newLoginToken(userID: number) {
      const token = newToken(userID);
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
