import { looksAfter } from '../access';
import type { Call, Operations } from '../call';
import { CLIENT, createAccount } from '../data/accounts';
import { choice, flag, number, record, Refusal, text, texts } from '../fields';
import { toUnit } from '../units';
import { findAccount } from './user';

/** This service sends no mail: it only says whether the user is known. */
const sendEmail = ({ data, body }: Call) => void findAccount(data, number(body, 'userid'));

/** What trainers do to the accounts of their clients; paths under "user/". */
export const clientOperations: Operations = {
  'user/add': ({ data, body, user }) => {
    const sent = record(body, 'user');
    const email = text(sent, 'email').trim().toLowerCase();
    if (!/^\S+@\S+\.\S+$/.test(email)) throw new Refusal(400, 'This is not an e-mail address');
    if (data.accounts.some((account) => account.email === email && account.businessID === user.businessID))
      throw new Refusal(409, 'A user with this e-mail exists already');
    const settings = record(sent, 'settings', {});
    const account = createAccount(
      data.clock,
      CLIENT,
      data.newID(),
      [text(sent, 'firstName', '').trim(), text(sent, 'lastName', '').trim()],
      email,
      {
        setUp: false,
        businessID: user.businessID,
        profile: {
          phone: text(sent, 'phone', ''),
          trainerID: number(sent, 'trainerID', user.id),
          locationID: number(sent, 'locationID', null),
          setup: { joinedDate: data.clock.stamp(), setupDate: null },
        },
      },
    );
    account.profile.settings.enableSignin = flag(settings, 'enableSignin', true);
    account.profile.settings.enableMessage = flag(settings, 'enableMessage', true);
    data.accounts.push(account);
    return { id: account.id };
  },
  'user/delete': ({ data, body }) => {
    findAccount(data, number(body, 'userid')).status = 'deleted';
  },
  'user/setStatus': ({ data, body }) => {
    const account = findAccount(data, number(body, 'userid'));
    const { settings } = account.profile;
    account.status = choice('active', 'pending', 'deactivated', 'deleted')(body, 'accountStatus', account.status);
    settings.enableSignin = flag(body, 'enableSignin', settings.enableSignin);
    settings.enableMessage = flag(body, 'enableMessage', settings.enableMessage);
  },
  'user/switchTrainer': ({ data, body }) => {
    const { profile } = findAccount(data, number(body, 'userID'));
    profile.trainerID = findAccount(data, number(body, 'trainerID')).id;
    profile.locationID = number(body, 'locationID', null);
  },
  'user/setTag': ({ data, body }) => {
    findAccount(data, number(body, 'userid')).profile.tags.user = texts(body, 'userTags');
  },
  'user/getSetupLink': ({ data, body }) => ({
    url: `https://quellorand.com/setup/${findAccount(data, number(body, 'userid')).id}`,
  }),
  'user/sendWelcomeEmail': sendEmail,
  'user/sendConsultationForm': sendEmail,
  'user/sendResetPasswordEmail': sendEmail,

  'user/getConsultation': ({ data, body }) => ({
    consultation: data.office.consultations.get(number(body, 'userID')) ?? '',
  }),
  'user/setConsultation': ({ data, body }) => {
    data.office.consultations.set(number(body, 'userID'), text(body, 'consultation'));
  },

  /** Totals and the last weight, in the asked unit. */
  'user/getClientSummary': ({ data, body, units }) => {
    const userID = findAccount(data, number(body, 'userid')).id;
    const done = (rows: { userID: number; status: string }[]) =>
      rows.filter((row) => row.userID === userID && row.status !== 'scheduled').length;
    const last = data.health.lastWeight(userID);
    return {
      workoutsTotal: done(data.training.dailyWorkouts.rows),
      cardioTotal: done(data.cardio.rows),
      lastWeight: last ? toUnit(last.weight, units.unitWeight) : null,
      lastWeightDate: last?.date ?? null,
    };
  },
  'user/checkUserPermission': ({ data, body, user }) => {
    const person = findAccount(data, number(body, 'userID'));
    return { manageUser: looksAfter(user, person), messageUser: person.businessID === user.businessID };
  },
};
