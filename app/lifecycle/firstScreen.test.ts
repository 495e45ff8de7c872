import { clearData } from '@/core/actions';
import { navigateBack, navigateTo, resetTo } from '@/navigation/actions';
import { updateWorkflowRoute, updateWorkflowState } from '@/navigation/workflow/actions';
import { workflowEpic } from '@/navigation/workflow/epic';
import { Workflow } from '@/navigation/workflow/selectors';
import { values } from '@/platform/preferences/index.scripted';
import { runEpics } from '@/testing/epics';
import { clientAccount, trainerAccount, type StateParts } from '@/testing/state';
import { navigateDefaultScreen, navigateFirstScreen } from './actions';
import { firstScreenMiddleware } from './firstScreen';

const setUp = { 1: { hasMobileSetup: true }, 21: { hasMobileSetup: true } };

const start = (state: StateParts) =>
  runEpics([workflowEpic], {
    state: { migrations: { upgradeTitanium: true }, ...state },
    middleware: [firstScreenMiddleware],
  });
const wait = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each<[string, string, string | null, StateParts]>([
  ['nobody signed in', 'LoginScreen', null, {}],
  ['a sign-in without its set-up', 'LoginSequence', null, { user: clientAccount }],
  ['a client', 'Main', 'client', { user: clientAccount, userSettings: setUp }],
  ['a trainer', 'TrainerMain', 'trainer', { user: trainerAccount, userSettings: setUp }],
  [
    'a trainer inside a client’s account',
    'SessionMain',
    'clientSession',
    { user: trainerAccount, userSettings: setUp, session: { userid: 21 } },
  ],
])('%s lands on %s', (_name, routeName, kind, state) => {
  const { dispatch, getState } = start(state);
  dispatch(navigateFirstScreen());
  expect(getState().nav.routes).toMatchObject([{ routeName }]);
  expect(Object.keys(getState().mainScreenNav)).toEqual(kind ? [kind] : []);
});

test('unfinished work comes first, until its screen closes', () => {
  const { dispatch, getState } = start({ user: clientAccount, userSettings: setUp });
  [resetTo('Main'), navigateTo('Tos'), updateWorkflowState({ weight: 70 }, 'Tos')].forEach(dispatch);
  // What was opened above the work does not come back with it.
  dispatch(navigateTo('Units'));
  const { workflowState } = getState();

  const next = start({ user: clientAccount, userSettings: setUp, workflowState });
  next.dispatch(navigateFirstScreen());
  expect(next.getState().nav.routes.map(({ key }) => key)).toEqual(['Main', 'Tos']);
  expect(Workflow.screens(next.getState())).toEqual({ Tos: { weight: 70 } });
  next.dispatch(navigateBack());
  expect(next.getState().workflowState.byKey).toEqual({});
});

test('unfinished work lies below what a notification opened', () => {
  const { dispatch, getState } = start({ user: clientAccount, userSettings: setUp });
  [resetTo('Main'), navigateTo('Tos'), updateWorkflowRoute('Tos')].forEach(dispatch);

  const next = start({ user: clientAccount, userSettings: setUp, workflowState: getState().workflowState });
  [navigateTo('Tos'), navigateFirstScreen()].forEach(next.dispatch);
  expect(next.getState().nav).toMatchObject({ index: 2, routes: [{ key: 'Main' }, { key: 'Tos' }, { key: 'Tos#2' }] });
});

test('work on a screen that a newer version no longer has is dropped', () => {
  const route = { key: 'Gone', routeName: 'Gone' };
  const nav = { index: 1, routes: [{ key: 'Main', routeName: 'Main' }, route], isTransitioning: false };
  const workflowState = { byKey: { 21: { route: nav as never, state: {} } } };
  const { dispatch, getState } = start({ user: clientAccount, userSettings: setUp, workflowState });
  dispatch(navigateFirstScreen());
  expect(getState().nav.routes).toMatchObject([{ routeName: 'Main' }]);
  expect(getState().workflowState.byKey).toEqual({});
});

test('the main screen opens below what a notification opened', () => {
  const { dispatch, getState } = start({ user: clientAccount, userSettings: setUp });
  dispatch(navigateTo('Tos'));
  dispatch(navigateFirstScreen());
  expect(getState().nav.routes.map(({ routeName }) => routeName)).toEqual(['Main', 'Tos']);
});

test.each([navigateFirstScreen(), navigateDefaultScreen()])('a link leads nobody past the sign-in: $type', (choose) => {
  const { dispatch, getState } = start({});
  dispatch(navigateTo('Tos'));
  dispatch(choose);
  expect(getState().nav.routes).toMatchObject([{ routeName: 'LoginScreen' }]);
});

describe('a business’s own splash', () => {
  const branded: StateParts = { user: clientAccount, brandingSettings: { isAppCustom: true } };

  test('stays for a moment', async () => {
    const { dispatch, types } = start(branded);
    dispatch(navigateDefaultScreen());
    await wait(999);
    expect(types()).toHaveLength(1);
    await wait(1);
    expect(types()).toHaveLength(2);
  });

  test('lets nobody in who is signed out meanwhile', async () => {
    const { dispatch, getState } = start({ ...branded, userSettings: setUp });
    dispatch(navigateFirstScreen());
    dispatch(clearData());
    dispatch(resetTo('LoginScreen'));
    await wait(1000);
    expect(getState().nav.routes).toMatchObject([{ routeName: 'LoginScreen' }]);
  });
});

describe('the sign-in of an older app', () => {
  const older = {
    userId: 21,
    authToken: 'old text',
    'signedIn.groupID': '"7"',
    groupName: 'Harbour Gym',
    groupUrl: 'harbour',
    accountType: 21,
  };
  const leave = (stored: object) =>
    Object.entries(stored).forEach(([key, value]) => values.set(`/${key}`, value as string | number));
  afterEach(() => values.clear());

  test('is exchanged after it was announced', async () => {
    leave(older);
    const { dispatch, getState, actions } = start({ migrations: { upgradeTitanium: false } });
    dispatch(navigateFirstScreen());
    await wait(4999);
    expect(getState().nav.routes).toMatchObject([{ routeName: 'Upgrading' }]);
    expect(getState().migrations.upgradeTitanium).toBe(false);
    await wait(1);
    expect(actions.at(-1)).toMatchObject({
      type: 'LOGIN_MIGRATE_TI_TOKEN',
      payload: { authObject: { userid: 21, token: 'old text', groupID: 7, accounttype: 21 } },
    });
  });

  test('counts only when it is complete, and is looked for once', async () => {
    leave({ ...older, 'signedIn.groupID': '' });
    const { dispatch, getState, types } = start({ migrations: { upgradeTitanium: false } });
    dispatch(navigateFirstScreen());
    await wait(1);
    expect(types()).toEqual(['PICK_FIRST_SCREEN', 'UPGRADE_TITANIUM', 'QDNavigation@RESET_TO_ROUTE']);
    expect(getState().nav.routes).toMatchObject([{ routeName: 'LoginScreen' }]);
  });
});
