import dayjs from 'dayjs';
import { clientAccount, makeState, trainerAccount } from '@/testing/state';
import * as User from './selectors';

const TRAINER = trainerAccount.userid;
const CLIENT = 21;

const signedIn = (level?: number) =>
  makeState({
    user: trainerAccount,
    userSettings: {
      [TRAINER]: { level, unitWeight: 'lbs', unitDistance: 'miles' },
      [CLIENT]: { level: 0, unitWeight: 'kg', unitBodystat: 'cm', reminderTime: 8 },
    },
    groupSettings: { [TRAINER]: { permission: { adminEditCustomExercisesEnabled: true } } },
  });
const inClient = (level?: number) => ({ ...signedIn(level), session: { inProgress: false, userid: CLIENT } });

test('before a sign-in nobody is there, and everything answers', () => {
  const state = makeState();
  expect(User.isSignedIn(state)).toBe(false);
  expect(User.openAccountId(state)).toBeUndefined();
  expect([User.accessToken(state), User.refreshToken(state)]).toEqual([null, null]);
  expect(User.buildAuthHeader(state)).toEqual({ Authorization: 'Bearer null' });
  expect([User.settings(state), User.groupSettings(state), User.profile(state)]).toEqual([{}, {}, {}]);
  expect([User.isRegularTrainer(state), User.hasPrivilegeSharedTrainer(state), User.isAdmin(state)]).toEqual([
    false,
    false,
    false,
  ]);
});

test('inside a client’s account a trainer is the client, but keeps rights, tokens and units', () => {
  const state = inClient(20);
  expect([User.openAccountId(state), User.signedInId(state)]).toEqual([CLIENT, TRAINER]);
  expect([User.isTrainer(state), User.isClient(state), User.isClientSession(state)]).toEqual([true, false, true]);
  expect([User.isAdmin(state), User.hasPrivilegeAdmin(state), User.own.hasPrivilegeAdmin(state)]).toEqual([
    false,
    false,
    true,
  ]);
  expect(User.accessToken(state)).toBe('access-1');
  expect(User.allowEditCustomExercise(state)).toBe(true);
  expect(User.settings(state)).toEqual({ level: 0, reminderTime: 8, unitWeight: 'lbs', unitDistance: 'miles' });
  // Drawn again only for new data.
  expect(User.settings(state)).toBe(User.settings({ ...state }));
});

const at = (...clients: (number | undefined)[]) => ({
  index: clients.length - 1,
  routes: clients.map((clientID, i) => ({ key: String(i), routeName: 'Cardio' as const, params: { clientID } })),
});
test.each([
  ['a trainer at the main screen', trainerAccount, at(undefined), null],
  ['an item that was opened for a client', trainerAccount, at(undefined, 5), 5],
  ['a screen above it', trainerAccount, at(undefined, 5, undefined), 5],
  ['another client’s item above it', trainerAccount, at(undefined, 5, undefined, 6), 6],
  ['a client who follows a link about somebody else', clientAccount, at(undefined, 5), null],
])('for whom a trainer opened what is on the screen: %s', (_name, user, nav, expected) => {
  expect(User.clientInView(makeState({ user, nav }))).toBe(expected);
});

test.each([
  [0, [true, false, false, false, false], undefined],
  [3, [false, false, false, false, false], false],
  [10, [false, true, true, false, false], undefined],
  [25, [false, true, true, true, false], true],
  [30, [false, true, true, true, true], true],
  [undefined, [false, false, false, false, false], false],
])('a trainer of level %s', (level, tests, mayEdit) => {
  const state = signedIn(level);
  expect([
    User.isRegularTrainer(state),
    User.hasPrivilegeSharedTrainer(state),
    User.hasPrivilegeManager(state),
    User.hasPrivilegeAdmin(state),
    User.hasPrivilegeOwner(state),
  ]).toEqual(tests);
  expect(User.isAdmin(state)).toBe(false);
  expect(User.allowEditCustomExercise(state)).toBe(mayEdit);
});

test.each([
  ['no e-mail settings', clientAccount, undefined, false],
  ['a client with all off', clientAccount, { newMessage: false, news: true }, true],
  ['a client with one on', clientAccount, { reminders: true }, false],
  ['a trainer with all off', trainerAccount, { reminders: true }, true],
  ['a trainer with one on', trainerAccount, { weeklyFollowup: true }, false],
  ['another account', { ...clientAccount, accounttype: 3 }, {}, false],
])('e-mails turned off: %s', (_name, user, email, isOff) => {
  const state = makeState({ user, userSettings: { [user.userid]: { email } } });
  expect(User.isEmailNotificationsTurnedOff(state)).toBe(isOff);
});

test('names show what is known', () => {
  expect(User.userName({ firstName: '', lastName: '' })).toBe('');
  expect(User.userName({ firstName: 'Ann' })).toBe('Ann ');
  const state = makeState({
    user: { userLocations: [{ id: 3, name: 'Pier 4' }] },
    userTrainers: {
      data: [{ id: 8, firstName: 'Bo', lastName: 'Lund' }],
      byLocation: { 3: { data: [{ id: 6, firstName: 'Cy', lastName: 'Ray' }], total: 1 } },
    },
    userProfile: { 9: { firstName: 'Ida', lastName: 'Moe' } },
  });
  expect([6, 7, 8, 9].map((trainer) => User.getTrainerLocationText(state, trainer, 3))).toEqual([
    'Pier 4, Cy Ray',
    'Pier 4,  ',
    'Pier 4, Bo Lund',
    'Pier 4, Ida Moe',
  ]);
});

test('a profile is fetched when it is missing, empty or older than four hours', () => {
  jest.useFakeTimers({ now: new Date('2024-05-10T12:00:00') });
  const ago = (seconds: number) => dayjs().subtract(seconds, 'second').format('YYYY-MM-DD HH:mm:ss');
  const profiles = {
    1: { firstName: 'Ann', timestamp: ago(14401) },
    2: { firstName: 'Bo', timestamp: ago(14400) },
    3: { firstName: 'Ida' },
    4: {},
  };
  expect(User.usersNeedDownloadProfile([5, 4, 3, 2, 1], profiles)).toEqual([5, 4, 1]);

  const bornOn = (birthDate: string | null) =>
    User.age(makeState({ user: clientAccount, userProfile: { 21: { birthDate } } }));
  expect([bornOn('1990-05-10'), bornOn('1990-05-11'), bornOn(''), bornOn(null)]).toEqual([34, 33, null, null]);
  jest.useRealTimers();
});
