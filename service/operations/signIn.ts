import type { OpenOperation } from '../call';
import { TRAINER } from '../data/accounts';
import { openFileOperations } from './file';
import { number, Refusal, text, texts } from '../fields';

/** Answers of "user/login" besides 1, success, and 7, success with terms to accept. */
const LOGIN_CODES = { wrong: 2, deactivated: 3, locked: 9, partnerOnAndroid: 20 };

export const openOperations: Record<string, OpenOperation> = {
  ...openFileOperations,

  'group/getList': ({ data, body }) => {
    const email = text(body, 'email').trim().toLowerCase();
    const found = data.accounts.filter((account) => account.email === email);
    const businesses = data.businesses.filter(({ id }) => found.some(({ businessID }) => businessID === id));
    return { groups: businesses.map(({ id, name, url }) => ({ id, name, url })) };
  },

  'user/login': ({ data, body, header }) => {
    const loginToken = text(body, 'loginToken', null);
    const account =
      loginToken === null
        ? data.accounts.find(
            ({ id, email, password, businessID }) =>
              // Employees of the partner firm sign in with their number.
              [email, String(id)].includes(text(body, 'email').trim().toLowerCase()) &&
              password === text(body, 'password') &&
              [null, businessID].includes(number(body, 'groupId', null)),
          )
        : data.account(data.sessions.takeLoginToken(loginToken) ?? 0);
    if (!account) return { code: LOGIN_CODES.wrong, message: 'Wrong e-mail or password' };
    if (account.locked) return { code: LOGIN_CODES.locked, message: 'Account locked' };
    if (account.status !== 'active') return { code: LOGIN_CODES.deactivated, message: 'Account deactivated' };
    const business = data.business(account);
    if (business.settings.addons.velmo && account.accounttype === TRAINER && header('qd-platform') === 'android')
      return { code: LOGIN_CODES.partnerOnAndroid, message: 'Not available on Android' };
    account.profile.latestSignedIn = data.clock.stamp();
    return {
      code: account.newTerms === 'atSignIn' ? 7 : 1,
      message: null,
      userid: account.id,
      token: data.sessions.start(account.id),
      accounttype: account.accounttype,
      groupID: business.id,
      groupname: business.name,
      groupurl: business.url,
    };
  },

  'oAuth2/token': ({ data, body }) => {
    const token = data.sessions.renew(text(body, 'refresh_token'));
    if (!token) throw new Refusal(401, 'The refresh token is unknown or was taken back');
    return token;
  },

  /** For the token of an earlier app, which may have run out. */
  'oAuth2/migrateToken': ({ data, body }) => {
    const userID = number(body, 'userID');
    if (data.sessions.read(text(body, 'token'))?.userID !== userID)
      throw new Refusal(403, 'The token does not belong to this account');
    return data.sessions.start(userID);
  },

  'user/logout': ({ data, body }) => {
    data.sessions.end(texts(body, 'refreshTokens', []));
    data.notifications.devices.delete(text(body, 'pushToken', ''));
  },

  'user/retrievePassword': ({ data, body }) => {
    const email = text(body, 'email').trim().toLowerCase();
    return data.accountOf(email) ? { code: 1 } : { code: 2, message: 'Nobody uses this e-mail' };
  },
};
