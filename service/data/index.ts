import { CLIENT, createAccounts, TRAINER, type Account } from './accounts';
import { createBusinesses, type Business } from './businesses';
import { createClock } from './clock';
import { createFiles } from './files';
import { createMessages, seedTalk } from './messages';
import { createNotifications } from './notifications';
import { createSessions } from './sessions';

/** Reaches the open apps of these users, or of everybody. */
export type Tell = (event: object, userIDs?: number[]) => void;

/** All that the service knows: the same people and figures at every start, up to the day of `start`. */
export function createData(tell: Tell, start?: Date) {
  const clock = createClock(start);
  let lastID = 1000;
  const newID = () => ++lastID;

  const accounts = createAccounts(clock);
  const businesses = createBusinesses();
  const messages = createMessages(clock, newID, tell);

  const account = (id: number) => accounts.find((candidate) => candidate.id === id);

  const data = {
    clock,
    newID,
    accounts,
    businesses,
    messages,
    sessions: createSessions(),
    notifications: createNotifications(clock, newID, account, tell),
    files: createFiles(clock, newID),
    tell,
    account,
    /** The account of a sample sign-in; the first one when the e-mail belongs to several businesses. */
    accountOf: (email: string) => accounts.find((account) => account.email === email),
    business: ({ businessID }: Account) => businesses.find(({ id }) => id === businessID) as Business,
    trainers: (businessID: number) =>
      accounts.filter((account) => account.accounttype === TRAINER && account.businessID === businessID),
    clients: (businessID: number) =>
      accounts.filter((account) => account.accounttype === CLIENT && account.businessID === businessID),
  };

  accounts
    .filter(({ profile, status }) => profile.trainerID !== null && status !== 'pending')
    .forEach(({ id, profile }, index) => {
      const threadID = id === 201 ? 77 : newID();
      const thread = messages.addThread({ threadID, members: [profile.trainerID ?? 0, id] });
      if (id === 202) return;
      seedTalk(messages, clock, thread, id === 201 ? 64 : 3 + (index % 9), id === 201 ? 2 : 0);
    });
  return data;
}
export type Data = ReturnType<typeof createData>;
