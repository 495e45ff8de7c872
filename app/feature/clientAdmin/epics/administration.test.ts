import { NEVER, of, Subject, throwError } from 'rxjs';
import { isBusy } from '@/base/busy/useIsBusy';
import { busyEpic } from '@/base/busy/whileBusy';
import type { Action } from '@/base/effects/epic';
import { noOp } from '@/core/actions';
import type { NavState, RouteName } from '@/navigation/model';
import { clipboard } from '@/platform/clipboard/index.scripted';
import { setConnection } from '@/platform/connectivity/index.scripted';
import { runEpics } from '@/testing/epics';
import { refusal } from '@/testing/refusal';
import { clientAccount, trainerAccount, type StateParts } from '@/testing/state';
import { refreshActiveClientList, reloadClientList } from '@/feature/clients/actions';
import { getUserProfiles } from '@/feature/profile/actions';
import * as admin from '../actions';
import { activeClientsEpic } from '@/feature/clients/epics/activeClients';
import { loadingConsultation } from '../model';
import { assignmentEpic } from './assignment';
import { clientAccountEpic } from './clientAccount';

const ANN = 21;
const people = [
  { id: 22, firstName: 'Bo', lastName: 'Lund' },
  { id: ANN, firstName: 'ann', lastName: 'Ray' },
];
const stack = (...names: RouteName[]): NavState => ({
  index: names.length - 1,
  routes: names.map((routeName) => ({ key: routeName, routeName })),
  isTransitioning: false,
});

afterEach(() => setConnection({ type: 'wifi' }));

/** A trainer looks at Ann's profile. The service refuses what `refused` names. */
async function run(action: Action, { state = {}, refused = {} }: { state?: StateParts; refused?: object } = {}) {
  const done = () => of({ code: 0 });
  const app = runEpics([busyEpic, clientAccountEpic, assignmentEpic, activeClientsEpic], {
    state: {
      user: trainerAccount,
      ownClients: { list: people },
      nav: stack('TrainerMain', 'Profile'),
      userProfile: { [ANN]: { tags: { system: ['notSetup'], user: ['Power'] } } },
      ...state,
    },
    services: {
      userService: {
        getClientsList$: () => of({ users: people, total: 2 }),
        getSetupLink: () => Promise.resolve({ url: 'https://setup/21' }),
        setStatus$: done,
        switchTrainer$: done,
        delete$: done,
        setUserTag$: done,
        add$: done,
        checkUserPermission$: () => of({ manageUser: false, messageUser: true }),
        ...refused,
      },
    },
  });
  app.dispatch(action);
  await new Promise(setImmediate);
  const routes = app.getState().nav.routes.map(({ routeName }) => routeName);
  const alerts = app.actions.filter(({ type }) => type === 'SHOW_INFO').map(({ payload }) => payload);
  return { ...app, routes, alerts, follow: app.types().slice(1) };
}

test('the own clients are kept by name, of a trainer only', async () => {
  const { getState } = await run(refreshActiveClientList());
  expect(getState().ownClients.list.map(({ id }) => id)).toEqual([ANN, 22]);
  expect((await run(refreshActiveClientList(), { state: { user: clientAccount } })).follow).toEqual([]);
});

test('under a filter both lists are loaded', async () => {
  const appliedFilter = { view: 'activeClient', tag: 'notSetup' } as const;
  const { follow } = await run(reloadClientList(), { state: { clientList: { appliedFilter } } });
  const asked = ['USER_REFRESH_ACTIVE_CLIENT_LIST', 'CLIENT_LIST_FETCH_CLIENTS_BY_FILTER'];
  expect(follow).toEqual(expect.arrayContaining(asked));
});

const inSession = { session: { userid: ANN } };
test.each([
  ['a new status', admin.setStatus(ANN, { enableSignin: false }), {}, ['TrainerMain', 'Profile'], false],
  ['a deactivation', admin.setStatus(ANN, { accountStatus: 'deactivated' }), {}, ['TrainerMain'], false],
  ['a deactivation inside', admin.setStatus(ANN, { accountStatus: 'deactivated' }), inSession, ['TrainerMain'], true],
  ['a deletion', admin.deleteUser(ANN), {}, ['TrainerMain'], false],
  ['a deletion inside', admin.deleteUser(ANN), inSession, ['TrainerMain'], true],
  ['a deletion inside another', admin.deleteUser(ANN), { session: { userid: 22 } }, ['TrainerMain'], false],
] as const)('%s closes what it ends, and nothing when it fails', async (_what, action, state, routes, endsSession) => {
  const made = await run(action, { state });
  expect([made.routes, made.follow.includes('CLOSE_SESSION'), made.alerts]).toEqual([routes, endsSession, []]);
  const fail = () => throwError(() => refusal());
  const failed = await run(action, { state, refused: { setStatus$: fail, delete$: fail } });
  expect([failed.routes, failed.follow.includes('CLOSE_SESSION')]).toEqual([['TrainerMain', 'Profile'], false]);
  expect(failed.alerts).toHaveLength(1);
  setConnection({ type: 'none' });
  const offline = await run(action, { state });
  expect(offline.follow).toEqual(['SHOW_INFO']);
  expect(offline.routes).toHaveLength(2);
});

test('a client who could not be deleted stays in the list, and the trainer is told', async () => {
  const refused = { delete$: () => throwError(() => refusal()) };
  const state = { session: { cachedUserId: ANN } };
  const failed = await run(admin.deleteUser(ANN), { state, refused });
  expect(failed.getState()).toMatchObject({ ownClients: { list: people }, ...state });
  expect(failed.alerts).toMatchObject([{ title: 'Error', message: 'Unable to delete' }]);
  // Who is gone is no longer offered for switching, either.
  const { ownClients, session } = (await run(admin.deleteUser(ANN), { state })).getState();
  expect([ownClients.list, session.cachedUserId]).toEqual([[people[0]], null]);
});

test('a setup link is copied', async () => {
  await run(admin.getSetupLink(ANN));
  expect(clipboard.text).toBe('https://setup/21');
});

test('new tags replace the custom ones before they are saved, and leave the automatic ones', async () => {
  const { getState } = await run(admin.setUserTag(ANN, ['Beginner']), { refused: { setUserTag$: () => NEVER } });
  expect(getState().userProfile[ANN]?.tags).toEqual({ system: ['notSetup'], user: ['Beginner'] });
});

test.each([
  ['is refused', refusal({ code: 7, message: 'At max client limit' }), 'At max client limit', true],
  // The list would only tell once more that nothing answers.
  ['gets no answer', new Error('cut off'), 'Unable to save', false],
])('when half of an activation %s, the trainer sees what was saved of it', async (_how, error, message, isListed) => {
  const refused = { switchTrainer$: () => throwError(() => error) };
  const { types, alerts } = await run(admin.activateUser(ANN, true, true, 3, 1), { refused });
  expect(alerts).toMatchObject([{ title: 'Error', message }]);
  expect([types().includes(getUserProfiles.type), types().includes(reloadClientList.type)]).toEqual([true, isListed]);
});

test('a new client is added once, and a refusal is told', async () => {
  const settings = { enableSignin: true, enableMessage: true };
  const person = { firstName: 'Cy', lastName: 'Moe', email: 'cy@example.com', phone: '', locationID: 3, trainerID: 1 };
  const refused = { add$: () => throwError(() => refusal({ message: 'In use' })) };
  const failed = await run(admin.addNewClient({ ...person, settings }), { refused });
  expect(failed.alerts).toMatchObject([{ title: 'Error', message: 'In use' }]);

  const add$ = jest.fn(() => of({ code: 0 }));
  const twice = await run(noOp(), { refused: { add$ } });
  for (let i = 0; i < 2; i++) twice.dispatch(admin.addNewClient({ ...person, settings }));
  await new Promise(setImmediate);
  expect(add$).toHaveBeenCalledTimes(1);
});

const twoPlaces = {
  ...trainerAccount,
  userLocations: [
    { id: 3, name: 'Pier' },
    { id: 4, name: 'Park' },
  ],
};
test.each([
  ['manager', 10, trainerAccount, { type: 'OPEN_LOCATION_PICKER', payload: { userID: 1, onSaveType: 'addNewClient' } }],
  [
    'trainer of two places',
    5,
    twoPlaces,
    { type: 'OPEN_LOCATION_PICKER_ONLY', payload: { userID: 1, onSaveType: 'addNewClientToLocation' } },
  ],
  ['trainer of one place', 5, trainerAccount, undefined],
])('where a new client belongs, a %s chooses', async (_who, level, user, expected) => {
  const { actions } = await run(admin.openAssignNewClientTo(1), { state: { user, userSettings: { 1: { level } } } });
  expect(actions[1]).toEqual(expected);
});

test('an imported contact keeps its names when a trainer is chosen', async () => {
  const names = { firstName: 'Cy', email: 'cy@example.com' };
  const nav = stack('TrainerMain', 'AddClient');
  const routes = nav.routes.map((route) => ({ ...route, params: { profileDetail: { ...names, locationID: 3 } } }));
  const { getState } = await run(admin.openAddNewClient(1, 4, ANN), { state: { nav: { ...nav, routes } } });
  expect(getState().nav.routes.at(-1)?.params?.profileDetail).toEqual({ ...names, locationID: 4, trainerID: ANN });
});

test('a trainer may do everything with the own clients, and asks about others', async () => {
  const permissionOf = async (id: number) =>
    (await run(admin.checkUserPermission(id))).getState().user.userPermissions[id];
  expect(await permissionOf(ANN)).toEqual({ manageUser: true, messageUser: true });
  expect(await permissionOf(99)).toEqual({ manageUser: false, messageUser: true });
});

test('a consultation that is opened once more does not wait for a load that hangs', async () => {
  const getConsultation$ = jest.fn(() => of({ consultation: 'Left knee' })).mockReturnValueOnce(NEVER);
  const { dispatch, getState } = await run(admin.userGetConsultation(ANN), { refused: { getConsultation$ } });
  dispatch(admin.userGetConsultation(ANN));
  await new Promise(setImmediate);
  expect(getState().user.userConsulation[ANN]).toBe('Left knee');
  expect(isBusy(getState(), loadingConsultation(ANN))).toBe(false);
});

test('a consultation that was on its way when a trainer saved it does not take its place', async () => {
  const late$ = new Subject<object>();
  const refused = { getConsultation$: () => late$, setConsultation$: () => of({ code: 0 }) };
  const { dispatch, getState } = await run(admin.userGetConsultation(ANN, true), { refused });
  dispatch(admin.userSetConsultation(ANN, 'Left knee'));
  await new Promise(setImmediate);
  late$.next({ consultation: '' });
  expect(getState().user.userConsulation[ANN]).toBe('Left knee');
});

test.each([admin.sendWelcomeEmail, admin.sendConsultationForm, admin.sendResetPasswordEmail])(
  'an e-mail that was not sent is told: %p',
  async (send) => {
    const fail = () => throwError(() => refusal());
    const refused = { sendWelcomeEmail$: fail, sendConsultationForm$: fail, sendResetPasswordEmail$: fail };
    expect((await run(send(ANN), { refused })).alerts).toMatchObject([{ message: 'Unable to send' }]);
  },
);
