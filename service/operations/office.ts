import type { Call, Operations } from '../call';
import { COUPONS, LOCATIONS, PRODUCTS, TAGS, type TrainerNote } from '../data/office';
import { nameOf } from '../data/training';
import { flag, number, page, plain, Refusal, text } from '../fields';
import { findAccount } from './user';

function noteRow({ data }: Call, { authorID, attachTo, ...note }: TrainerNote) {
  const workout = data.training.dailyWorkouts.find(attachTo ?? 0);
  return {
    ...note,
    attachTo,
    createdBy: nameOf(findAccount(data, authorID)),
    attachData: workout ? { id: workout.id, type: 'dailyWorkout', name: workout.name } : null,
  };
}

/** What a business keeps beside the training: notes, tags, locations, products and support. */
export const officeOperations: Operations = {
  'trainerNote/getList': (call) => {
    const { data, body } = call;
    const searchTerm = plain(text(body, 'searchTerm', ''));
    const filterType = text(body, 'filterType', null);
    const found = data.office.notes.rows
      .filter(
        ({ userID, content, type, injury }) =>
          userID === number(body, 'userid') &&
          plain(content).includes(searchTerm) &&
          (!filterType || (filterType === 'pinned' ? injury : type === filterType)),
      )
      .sort((first, second) => second.date.localeCompare(first.date));
    return {
      trainerNotes: page(found, { count: 10, ...body }).map((note) => noteRow(call, note)),
      total: found.length,
    };
  },
  'trainerNote/get': (call) => {
    const attachTo = number(call.body, 'attachTo');
    const note = call.data.office.notes.rows.find((row) => row.attachTo === attachTo);
    return note ? noteRow(call, note) : null;
  },
  'trainerNote/add': ({ data, body, user }) => {
    const { id } = data.office.addNote({
      userID: number(body, 'userid'),
      authorID: user.id,
      content: text(body, 'content'),
      type: text(body, 'type', 'general') === 'general' ? 'general' : 'workout',
      attachTo: number(body, 'attachTo', null),
      injury: flag(body, 'injury', false),
    });
    return { id };
  },
  'trainerNote/set': ({ data, body }) => {
    const note = data.office.notes.get(number(body, 'id'));
    Object.assign(note, { content: text(body, 'content'), injury: flag(body, 'injury', false) });
  },
  'trainerNote/delete': ({ data, body }) => data.office.notes.remove(number(body, 'id')),

  'userTag/getList': () => ({ userTags: TAGS }),

  'location/getUserLocation': ({ user }) => ({
    locations: LOCATIONS.filter(({ businessID }) => businessID === user.businessID),
  }),
  'location/get': ({ body }) => {
    const location = LOCATIONS.find(({ id }) => id === number(body, 'id'));
    if (!location) throw new Refusal(404, 'There is no such location');
    return location;
  },

  'store/getPlanList': ({ body, user }) => ({ plans: user.businessID === 1 ? page(PRODUCTS, body) : [] }),
  'store/getCouponList': ({ body, user }) => ({ coupons: user.businessID === 1 ? page(COUPONS, body) : [] }),
  'store/getAccount': ({ user }) =>
    user.businessID === 1
      ? { initialized: true, gatewayStatus: 'live', stripePublishKey: 'sample-publishable-key' }
      : { initialized: false, gatewayStatus: null, stripePublishKey: null },
  'store/getCardList': ({ data, body }) => {
    const { id, email, profile } = findAccount(data, number(body, 'userID'));
    const card = {
      cardID: `card-${id}`,
      name: `${profile.firstName} ${profile.lastName}`,
      brand: 'Visa',
      last4: '4242',
    };
    return { cards: email === 'client@example.com' ? [card] : [] };
  },

  'sys/addSupportTicket': ({ data, body, user }) => {
    data.office.tickets.push({ userID: user.id, subject: text(body, 'subject'), body: text(body, 'body') });
  },
};
