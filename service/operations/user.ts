import type { Operations } from '../call';
import { CLIENT, TRAINER, type Account } from '../data/accounts';
import type { Data } from '../data';
import { flag, number, numbers, page, record, Refusal, text } from '../fields';

export function findAccount(data: Data, id: number): Account {
  const account = data.account(id);
  if (!account) throw new Refusal(404, `There is no user ${id}`);
  return account;
}

const inUnit = (centimetres: number | null, unit: string) =>
  centimetres !== null && unit !== 'cm' ? Math.round(centimetres / 2.54) : centimetres;

function profileOf(data: Data, account: Account, unitBodystats: string) {
  const { profile, settings, email, id, status } = account;
  const trainer = profile.trainerID === null ? undefined : data.account(profile.trainerID);
  const { mfpConnected, fitbitConnected, withingsConnected, healthKit } = settings;
  return {
    id,
    email,
    status,
    ...profile,
    height: inUnit(profile.height, unitBodystats),
    trainerName: trainer ? `${trainer.profile.firstName} ${trainer.profile.lastName}` : '',
    addons: { mfpConnected, fitbitConnected, withingsConnected, healthKit },
  };
}

/** A person as lists name them. */
export const entryOf = ({ id, accounttype, profile }: Account) => ({
  id,
  firstName: profile.firstName,
  lastName: profile.lastName,
  type: accounttype === TRAINER ? 'trainer' : 'client',
  profileIconUrl: profile.profileIconUrl,
});

const byName = (first: Account, second: Account) =>
  `${first.profile.firstName} ${first.profile.lastName}`.localeCompare(
    `${second.profile.firstName} ${second.profile.lastName}`,
  );

const VIEW_STATUS: Record<string, Account['status']> = {
  pendingClient: 'pending',
  deactivatedClient: 'deactivated',
};

export const userOperations: Operations = {
  'user/tOSCheck': ({ user }) => ({ hasNewTOS: user.newTerms !== null }),
  'user/tOSConfirm': ({ user }) => {
    user.newTerms = null;
  },

  'user/getSettings': ({ data, body }) => ({ stats: findAccount(data, number(body, 'userid')).settings }),
  'user/setSettings': ({ data, body }) => {
    Object.assign(findAccount(data, number(body, 'userid')).settings, record(body, 'stats'));
  },
  'user/setup': ({ data, body }) => {
    const { settings } = findAccount(data, number(body, 'userid'));
    if (flag(body, 'turnOffEmails', false))
      settings.email = Object.fromEntries(Object.keys(settings.email).map((kind) => [kind, false]));
  },

  'user/getProfile': ({ data, body }) => ({
    usrProfile: numbers(body, 'usersid')
      .map((id) => data.account(id))
      .filter((account) => account !== undefined)
      .map((account) => profileOf(data, account, text(body, 'unitBodystats', 'cm'))),
  }),

  'user/getClientList': ({ data, body, user }) => {
    const status = VIEW_STATUS[text(body, 'view', 'allActive')] ?? 'active';
    const trainerID = number(body, 'userID', (user.settings.level ?? 0) < 5 ? user.id : null);
    const locationID = number(body, 'locationID', null);
    const found = data
      .clients(user.businessID)
      .filter(
        (client) =>
          client.status === status &&
          [null, client.profile.trainerID].includes(trainerID) &&
          [null, client.profile.locationID].includes(locationID),
      )
      .sort(byName);
    return { users: page(found, body).map(entryOf), total: found.length };
  },

  'user/find': ({ data, body, user }) => {
    const searchTerm = text(body, 'searchTerm', '').trim().toLowerCase();
    const view = text(body, 'view', 'activeClient');
    const found = data.accounts
      .filter(
        ({ businessID, accounttype, status, profile }) =>
          businessID === user.businessID &&
          accounttype === (view === 'trainer' ? TRAINER : CLIENT) &&
          status === (VIEW_STATUS[view] ?? 'active') &&
          `${profile.firstName} ${profile.lastName}`.toLowerCase().includes(searchTerm),
      )
      .sort(byName);
    return { code: 0, users: page(found, body).map(entryOf), total: found.length };
  },
};
