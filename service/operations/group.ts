import type { Operations } from '../call';
import { number, Refusal } from '../fields';

export const groupOperations: Operations = {
  'group/getSettings': ({ data, body }) => {
    const id = number(body, 'groupId', null) ?? number(body, 'groupID');
    const business = data.businesses.find((candidate) => candidate.id === id);
    if (!business) throw new Refusal(404, `There is no business ${id}`);
    return business.settings;
  },
};
