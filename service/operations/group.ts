import type { Operations } from '../call';
import { number, Refusal } from '../fields';

export const groupOperations: Operations = {
  'group/getSettings': ({ data, body }) => {
    const id = number(body, 'groupId', null) ?? number(body, 'groupID');
    const business = data.businesses.find((candidate) => candidate.id === id);
    if (!business) throw new Refusal(404, `There is no business ${id}`);
    return business.settings;
  },
  'group/getReferralCredit': ({ data, body }) => ({
    credit: data.businesses.find(({ id }) => id === number(body, 'id'))?.referralCredit ?? 0,
  }),

  'oAuth2/getConnectionToken': ({ data, user }) => ({ connectionToken: data.sessions.newConnectionToken(user.id) }),
  'oAuth2/expireAccessToken': ({ data, user }) => data.sessions.expire(user.id),
};
