import { looksAfter } from '../access';
import type { Operations } from '../call';
import { CLIENT, TRAINER, type Account } from '../data/accounts';
import type { Data } from '../data';
import { PRODUCTS, TAGS } from '../data/office';
import { flag, number, numbers, page, plain, record, records, Refusal, text, type Body } from '../fields';
import { fromUnit } from '../units';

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
  const thread = trainer && data.messages.mainThread([id, trainer.id]);
  const lastBy = (sender?: Account) =>
    data.messages
      .messagesOf(thread?.threadID ?? 0)
      .findLast(({ senderID }) => senderID === sender?.id)
      ?.sentTime.replace('T', ' ') ?? null;
  return {
    id,
    type: account.accounttype === TRAINER ? 'trainer' : 'client',
    email,
    status,
    ...profile,
    height: inUnit(profile.height, unitBodystats),
    trainerName: trainer ? `${trainer.profile.firstName} ${trainer.profile.lastName}` : '',
    latestMessageDate: lastBy(trainer),
    latestResponseDate: lastBy(account),
    addons: { fitbitNeedReconnect: account.fitbitExpired, mfpConnected, fitbitConnected, withingsConnected, healthKit },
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

/** The further filters of the client list. Who bought which product follows from the id. */
function passes(data: Data, { id, profile }: Account, filter: Body): boolean {
  const tag = filter.userTag === undefined ? null : String(filter.userTag as string | number);
  const tagName = TAGS.find(({ id: tagID }) => String(tagID) === tag)?.name ?? tag;
  const group = data.community.groups.find(number(filter, 'userGroupID', 0));
  const planID = number(filter, 'currentPlanID', null) ?? number(filter, 'nextPlanID', null);
  return (
    (filter.systemTag === undefined || profile.tags.system.includes(text(filter, 'systemTag'))) &&
    (tagName === null || profile.tags.user.includes(tagName)) &&
    (filter.userGroupID === undefined || group?.roles[id] !== undefined) &&
    (filter.programID === undefined || data.training.followed.get(id) === number(filter, 'programID')) &&
    (planID === null || PRODUCTS[id % PRODUCTS.length]?.planID === planID)
  );
}

/** Some screens send the whole profile back, with what only other operations change. */
const SET_ELSEWHERE = ['tags', 'trainerID', 'profileIconUrl', 'profileIconVersion', 'coverVideo'];

export const userOperations: Operations = {
  'user/tOSCheck': ({ user }) => ({ hasNewTOS: user.newTerms !== null }),
  'user/tOSConfirm': ({ user }) => {
    user.newTerms = null;
  },

  'user/getSettings': ({ data, body }) => ({ stats: findAccount(data, number(body, 'userid')).settings }),
  'user/setSettings': ({ data, body }) => {
    const { settings, profile } = findAccount(data, number(body, 'userid'));
    // Some screens send all of them back. How much a trainer may do is not theirs to say.
    Object.assign(settings, { ...record(body, 'stats'), level: settings.level });
    const { unitBodystat: bodystats, unitDistance: distance, unitWeight: weight } = settings;
    profile.settings.units = { bodystats, distance, weight };
    if (settings.hasMobileSetup) profile.setup.setupDate ??= data.clock.stamp();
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

  'user/setProfile': ({ data, body, units }) => {
    const { id, settings, unitBodystats, unitDistance, unitWeight, ...fields } = record(body, 'user');
    const account = findAccount(data, number({ id }, 'id'));
    const { profile } = account;
    const known = Object.entries(fields).filter(([name]) => name in profile && !SET_ELSEWHERE.includes(name));
    Object.assign(profile, Object.fromEntries(known));
    if (fields.height !== undefined) {
      const height = Number(fields.height) || null;
      profile.height = height && fromUnit(height, text(body, 'unitBodystats', units.unitBodystats));
    }
    if (typeof fields.email === 'string') account.email = fields.email.trim().toLowerCase();
    Object.assign(profile.settings, record({ settings }, 'settings', {}));
    for (const [own, kept, unit] of [
      ['bodystats', 'unitBodystat', unitBodystats],
      ['distance', 'unitDistance', unitDistance],
      ['weight', 'unitWeight', unitWeight],
    ] as const)
      if (typeof unit === 'string') {
        profile.settings.units[own] = unit;
        Object.assign(account.settings, { [kept]: unit });
      }
    return { code: 0 };
  },

  /** The chosen tiles; null as long as nobody chose. */
  'user/getDashConfiguration': ({ data, body }) => ({
    tiles: data.dashboardTiles.get(number(body, 'userID')) ?? null,
  }),
  'user/setDashConfiguration': ({ data, body }) => {
    const tiles = records(body, 'tiles').map((tile) => ({ type: text(tile, 'type') }));
    data.dashboardTiles.set(number(body, 'userID'), tiles);
  },

  'user/getClientList': ({ data, body, user }) => {
    const view = text(body, 'view', 'allActive');
    const status = VIEW_STATUS[view] ?? 'active';
    // Without a trainer the plain list holds the own clients, the filtered one all that the level allows.
    const isPlain = view === 'allActive' || (user.settings.level ?? 0) < 5;
    const trainerID = number(body, 'userID', isPlain ? user.id : null);
    const locationID = number(body, 'locationID', null);
    const filter = record(body, 'filter', {});
    const found = data
      .clients(user.businessID)
      .filter(
        (client) =>
          client.status === status &&
          [null, client.profile.trainerID].includes(trainerID) &&
          [null, client.profile.locationID].includes(locationID) &&
          passes(data, client, filter),
      )
      .sort(byName);
    return { users: page(found, body).map(entryOf), total: found.length };
  },
  'user/getTrainerList': ({ data, body, user }) => {
    const locationID = number(body, 'locationID', null);
    const found = data
      .trainers(user.businessID)
      .filter(({ profile }) => [null, profile.locationID].includes(locationID))
      .sort(byName);
    const users = page(found, body).map((trainer) => ({
      ...entryOf(trainer),
      locations: trainer.profile.locationID === null ? [] : [{ id: trainer.profile.locationID }],
    }));
    return { code: 0, users, total: found.length };
  },

  'user/find': ({ data, body, user }) => {
    const searchTerm = plain(text(body, 'searchTerm', '').trim());
    const view = text(body, 'view', 'activeClient');
    const types = { trainer: [TRAINER], recipient: [CLIENT, TRAINER] }[view] ?? [CLIENT];
    const found = data.accounts
      .filter(
        (person) =>
          person.businessID === user.businessID &&
          (view === 'recipient' ? person.id !== user.id : view === 'trainer' || looksAfter(user, person)) &&
          types.includes(person.accounttype) &&
          person.status === (VIEW_STATUS[view] ?? 'active') &&
          plain(`${person.profile.firstName} ${person.profile.lastName}`).includes(searchTerm),
      )
      .sort(byName);
    return { code: 0, users: page(found, body).map(entryOf), total: found.length };
  },
};
