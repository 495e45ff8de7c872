import { defer, firstValueFrom, of, Subject } from 'rxjs';
import { RequestError } from '@/api/httpClient';
import { showPromt } from '@/base/alerts/actions';
import { navigateTo } from '@/navigation/actions';
import { setConnection } from '@/platform/connectivity/index.scripted';
import { runEpics } from '@/testing/epics';
import { clientAccount, trainerAccount } from '@/testing/state';
import type { LoginResult } from '@/base/account/model';
import type { UserProfile } from '@/feature/profile/model';
import { resetTo } from '@/navigation/actions';
import { emailNotificationEvent, loginSequenceCompleted, openLoginSequence, startFirstTimeExpirience } from './actions';
import { loginSequenceEpic } from './epics';

const profiles: Record<number, UserProfile> = {
  1: { id: 1, firstName: 'Tove' },
  21: { id: 21, firstName: 'Ann', trainerID: 1 },
};
const clients = [
  { id: 5, firstName: 'bo', lastName: 'Lund' },
  { id: 6, firstName: 'Bo', lastName: 'Berg' },
  { id: 7, firstName: 'Ann', lastName: 'Moe' },
];
const email = { newMessage: false };

interface Server {
  user?: LoginResult;
  /** Null: the server knows none. */
  profile?: UserProfile | null;
  thread?: { id: number } | null;
  unitBodystat?: string;
  /** Which request fails. */
  broken?: string;
  /** The status of the failed one's answer. */
  status?: number;
}

function start({
  user = clientAccount,
  profile = profiles[user.userid],
  thread = { id: 9 },
  unitBodystat = 'cm',
  broken,
  status = 500,
}: Server = {}) {
  const sent: string[] = [];
  const answer$ = <T>(name: string, value: T) =>
    defer(() => {
      sent.push(name);
      if (name === broken) throw new RequestError(`${name} failed`, {} as never, { status } as never);
      return of(value);
    });
  const answer = <T>(name: string, value: T) => firstValueFrom(answer$(name, value));
  const findProfile = (id: number) => (id === user.userid ? profile : profiles[id]) ?? undefined;
  const stats = { email, unitWeight: 'kg', unitBodystat };
  const app = runEpics([loginSequenceEpic], {
    state: { user, groupSettings: { [user.userid]: { groupName: 'Harbour Gym' } } },
    services: {
      userService: {
        getProfile$: (id: number) => {
          const found = findProfile(id);
          return answer$(`profile ${id}`, { data: { usrProfile: found ? [found] : [] } });
        },
        getUserSettings: () => answer('settings', { stats }),
        getUserSettings$: () => answer$('settings', { data: { stats } }),
        setUserSettings$: () => answer$('save', { data: {} }),
        getClientsList$: () => answer$('clients', { users: clients, total: 3 }),
      },
      groupService: { getSettings: () => answer('business', { groupName: 'Harbour Gym' }) },
      messengerService: { getThread: () => answer$('thread', { thread }) },
      LoginSequence: { checkPermissions: () => answer('permissions', true) },
    } as never,
  });
  const opened = () => app.actions.findLast(navigateTo.match)?.payload;
  return { ...app, sent, opened };
}
const settle = () => new Promise(setImmediate);
afterEach(() => setConnection({ type: 'wifi' }));

const FIRST = ['USER_SETTINGS', 'GROUP_SETTINGS', 'USER_PROFILE', 'BRANDING_UPDATE', 'SEQUENCE_PUSH_PERMISSIONS'];
const LAST = ['DEVICE_PING', 'REFRESH_MESSENGER_THREADS', 'USER_GROUP_GET_LIST'];

test('a client’s first data come with the trainer’s profile and the thread with the trainer', async () => {
  const { dispatch, types, getState, sent } = start();
  dispatch(startFirstTimeExpirience());
  await settle();
  expect(sent[0]).toBe('profile 21');
  expect(sent.slice(1).sort()).toEqual(['business', 'permissions', 'profile 1', 'settings', 'thread']);
  expect(types().slice(1)).toEqual([
    ...FIRST,
    'SAVE_CLIENTS_LIST',
    'GET_LOCATION',
    'GET_CLIENT_SUMMARY',
    'GET_USER_PROFILE',
    'USER_SETTINGS_COMPLETE',
    'MESSENGER_SAVE_PM_THREAD',
    'USER_PROFILE',
    'CLIENT_FILTER_INIT',
    'NO_OP',
    ...LAST,
  ]);
  expect(getState()).toMatchObject({
    userProfile: profiles,
    userSettings: { 21: { email } },
    loginSequence: { permissions: true },
  });
});

test('a client without a trainer, or a trainer who never wrote, leaves gaps and no failure', async () => {
  const alone = start({ profile: { id: 21 } });
  alone.dispatch(startFirstTimeExpirience());
  const silent = start({ thread: null });
  silent.dispatch(startFirstTimeExpirience());
  await settle();
  expect(alone.sent).not.toContain('thread');
  expect(alone.types().slice(11, 13)).toEqual(['NO_OP', 'NO_OP']);
  expect(silent.types().slice(11, 13)).toEqual(['NO_OP', 'USER_PROFILE']);
});

test('a trainer gets the client list in order, and its profiles in that order', async () => {
  const { dispatch, actions, types, getState } = start({ user: trainerAccount });
  dispatch(startFirstTimeExpirience());
  await settle();
  expect(getState().ownClients.list.map(({ id }) => id)).toEqual([7, 6, 5]);
  expect(actions.find(({ type }) => type === 'GET_USER_PROFILE')?.payload).toEqual({
    userid: [trainerAccount.userid, 7, 6, 5],
  });
  expect(types()).toEqual(expect.arrayContaining(['GET_USER_LOCATIONS', 'USER_TRAINERS_GET_TRAINERS']));
});

test('who measures in inches gets the own height anew, now that this is known', async () => {
  const { dispatch, types } = start({ unitBodystat: 'inches' });
  dispatch(startFirstTimeExpirience());
  await settle();
  expect(types().slice(1, 5)).toEqual([...FIRST.slice(0, 3), 'UPDATE_USER_PROFILE']);
});

test.each<[string, Server]>([
  ['the first request fails', { broken: 'profile 21' }],
  ['one of the others fails', { broken: 'business' }],
  ['the server knows no profile', { profile: null }],
])('%s: the user is told, stays signed in and may try again', async (_name, server) => {
  const { dispatch, types, actions, sent } = start(server);
  dispatch(startFirstTimeExpirience());
  await settle();
  expect(types()).toEqual(['START_FIRST_TIME_EXPIRIENCE', 'SHOW_PROMT']);
  const { message, buttons = [] } = actions.findLast(showPromt.match)!.payload;
  expect(message).toBe('Unable to set up your app. Please try again.');
  buttons[1]?.onPress?.();
  await settle();
  expect([types().slice(2), sent.filter((name) => name === sent[0]).length]).toEqual([
    ['START_FIRST_TIME_EXPIRIENCE', 'SHOW_PROMT'],
    2,
  ]);
  actions.findLast(showPromt.match)!.payload.buttons?.[0]?.onPress?.();
  expect(types().slice(4)).toEqual(['SETUP_FAILED', 'LOGOUT_USER']);
});

test.each(['business', 'profile 1', 'thread'])('the set-up goes on where %s is refused', async (broken) => {
  const { dispatch, types } = start({ broken, status: 200 });
  dispatch(startFirstTimeExpirience());
  await settle();
  expect(types()).toEqual(expect.arrayContaining([...FIRST, ...LAST]));
});

test('what was asked for before new terms came counts no more behind them', async () => {
  const { dispatch, types } = start();
  dispatch(startFirstTimeExpirience());
  dispatch(resetTo('Tos', { fromResume: true }));
  await settle();
  expect(types()).toHaveLength(2);
});

test('nobody signed in: the set-up does not open', () => {
  const { dispatch, types } = runEpics([loginSequenceEpic]);
  dispatch(openLoginSequence({}));
  expect(types()).toEqual(['OPEN_LOGIN_SEQUENCE', 'SETUP_FAILED', 'LOGOUT_USER']);
});

test.each([
  [clientAccount, 'Main'],
  [trainerAccount, 'TrainerMain'],
])('the end of the set-up is saved, and opens the main screen', async (user, routeName) => {
  const { dispatch, getState, actions, opened } = start({ user });
  dispatch(loginSequenceCompleted());
  await settle();
  expect(getState().userSettings[user.userid]).toEqual({ hasMobileSetup: true });
  expect(actions.find(({ type }) => type === 'SET_USER_SETTINGS')?.payload).toEqual({
    userId: user.userid,
    userSettings: { isFirstSignin: true, email },
  });
  expect(opened()).toMatchObject({ routeName, params: { title: 'Harbour Gym', clearRoutesAfterNavigation: true } });
});

test('e-mails that are being turned off stay off when the set-up ends', async () => {
  const { dispatch, services, sent, actions } = start();
  const answer$ = new Subject<object>();
  services.userService.setEmailNotificationSettings = () => firstValueFrom(answer$);
  dispatch(emailNotificationEvent());
  dispatch(loginSequenceCompleted());
  await settle();
  expect(sent).toEqual([]);
  // Who waits is asked to go on, and taps once more.
  dispatch(loginSequenceCompleted());
  answer$.next({});
  await settle();
  expect(sent).toEqual(['settings', 'save']);
  expect(actions.filter(navigateTo.match)).toHaveLength(1);
});

test('an end that cannot be saved keeps the user there, who can press again', async () => {
  const failing = start({ broken: 'save' });
  failing.dispatch(loginSequenceCompleted());
  await settle();
  failing.dispatch(loginSequenceCompleted());
  await settle();
  expect(failing.sent).toEqual(['settings', 'save', 'settings', 'save']);
  expect(failing.actions.at(-1)?.payload).toMatchObject({ message: 'Unable to save' });
  expect(failing.opened()).toBeUndefined();

  setConnection({ type: 'none' });
  const offline = start();
  offline.dispatch(loginSequenceCompleted());
  await settle();
  expect(offline.actions.at(-1)?.payload).toMatchObject({
    title: '',
    message: 'Please check your internet connection',
  });
  expect(offline.sent).toEqual([]);
});
