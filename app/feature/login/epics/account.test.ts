import { of, throwError } from 'rxjs';
import { appRehydrateFinished, clearData } from '@/core/actions';
import { tokenRefreshEpic } from '@/lifecycle/tokenRefresh';
import { navigateBack, navigateTo } from '@/navigation/actions';
import { setConnection } from '@/platform/connectivity/index.scripted';
import { runEpics } from '@/testing/epics';
import { clientAccount, trainerAccount, type StateParts } from '@/testing/state';
import { loginSequenceEpic } from '@/feature/loginSequence/epics';
import { confirmTos, loginSuccess, migrateTiToken, showTos } from '../actions';
import { loginEpic } from './account';

interface Server {
  state?: StateParts;
  accepts?: boolean;
}

function start({ state, accepts = true }: Server = {}) {
  const answer = <T>(value: T) => (accepts ? of(value) : throwError(() => new Error('Refused')));
  const RequestService = {
    updateHeaders: jest.fn(),
    addResponseInterceptor: jest.fn(),
    removeResponseInterceptor: jest.fn(),
    abandonAnswers: jest.fn(),
  };
  const migrateToken$ = jest.fn(() => answer({ ...clientAccount.token, access_token: 'today' }));
  const app = runEpics([loginEpic, tokenRefreshEpic, loginSequenceEpic], {
    state,
    services: {
      RequestService,
      SharedGroupPrefs: { setAuthFromState: jest.fn() },
      userService: { updateTos$: () => answer({}) },
      oAuth2Service: { migrateToken$ },
    },
  });
  const header = () => RequestService.updateHeaders.mock.lastCall?.[0] as unknown;
  const opened = () => app.actions.findLast(navigateTo.match)?.payload;
  return { ...app, header, opened, migrateToken$, RequestService };
}
const settle = () => new Promise(setImmediate);

test('a sign-in sets the token first, then fills the store, then tells the app, then opens the set-up', () => {
  const { dispatch, types, header, opened, RequestService } = start();
  dispatch(loginSuccess(clientAccount));
  expect(types().slice(0, 4)).toEqual(['LOGIN_SUCCESS', 'USER_DATA', 'APP_LOGGED_IN', 'OPEN_LOGIN_SEQUENCE']);
  expect(header()).toEqual({ Authorization: 'Bearer access-21' });
  expect(opened()?.routeName).toBe('LoginSequence');
  expect(RequestService.addResponseInterceptor).toHaveBeenCalled();
});

test('new terms come before the app hears of the sign-in, and tokens are renewed from then on', async () => {
  const { dispatch, types, header, opened, RequestService } = start();
  dispatch(showTos({ ...clientAccount, code: 7 }));
  expect(header()).toEqual({ Authorization: 'Bearer access-21' });
  expect(opened()?.routeName).toBe('Tos');
  expect(RequestService.addResponseInterceptor).toHaveBeenCalled();
  expect(types()).not.toContain('APP_LOGGED_IN');

  dispatch(confirmTos(false));
  await settle();
  expect(types().slice(-3)).toEqual(['APP_LOGGED_IN', 'OPEN_LOGIN_SEQUENCE', 'QDNavigation@NAVIGATE_TO_ROUTE']);
});

test.each<[string, StateParts, string]>([
  ['a trainer', { user: trainerAccount }, 'TrainerMain'],
  ["a trainer in a client's account", { user: trainerAccount, session: { userid: 21 } }, 'SessionMain'],
  ['a client', { user: clientAccount }, 'Main'],
])('terms accepted on coming back lead %s to the main screen', (_name, state, routeName) => {
  const groupSettings = { [trainerAccount.userid]: { groupName: 'Harbour Gym' }, 21: { groupName: 'Harbour Gym' } };
  const userSettings = { [state.user?.userid ?? 0]: { hasMobileSetup: true } };
  const { dispatch, types, opened } = start({ state: { ...state, groupSettings, userSettings } });
  dispatch(confirmTos(true));
  expect(types()).toEqual(['CONFIRM_TOS', 'APP_STATE_START_FULL_REFRESH', 'QDNavigation@NAVIGATE_TO_ROUTE']);
  expect(opened()).toMatchObject({
    routeName,
    params: { title: 'Harbour Gym', clearRoutesAfterNavigation: true, replaceToAfter: true },
  });
});

test('terms accepted above a half-filled form lead back to it', () => {
  const userSettings = { 21: { hasMobileSetup: true } };
  const workflowState = { byKey: { 21: { route: { index: 0, routes: [], isTransitioning: false } } } };
  const { dispatch, types } = start({ state: { user: clientAccount, userSettings, workflowState } });
  dispatch(confirmTos(true));
  expect(types().slice(1)).toEqual(['APP_STATE_START_FULL_REFRESH', navigateBack.type]);
});

test('terms that the server does not take note of stay open', () => {
  const { dispatch, types } = start({ state: { user: clientAccount }, accepts: false });
  dispatch(confirmTos(false));
  expect(types()).toEqual(['CONFIRM_TOS', 'SHOW_INFO']);
});

describe('the sign-in of an older app', () => {
  const older = { ...clientAccount, token: 'old text' };
  afterEach(() => setConnection({ type: 'wifi' }));

  test('is exchanged', async () => {
    const { dispatch, types, header, getState, migrateToken$ } = start();
    dispatch(migrateTiToken(older));
    await settle();
    expect(migrateToken$).toHaveBeenCalledWith(21, 'old text');
    expect(types().filter((type) => !type.startsWith('QDNavigation'))).toEqual([
      'LOGIN_MIGRATE_TI_TOKEN',
      'USER_UPDATE_TOKEN',
      'LOGIN_SUCCESS',
      'USER_DATA',
      'APP_LOGGED_IN',
      'OPEN_LOGIN_SEQUENCE',
      'PUSH_NOTIFICATIONS_CONFIG',
    ]);
    expect(header()).toEqual({ Authorization: 'Bearer today' });
    expect(getState().user).toMatchObject({ userid: 21, token: { access_token: 'today' } });
  });

  test('leaves nobody stuck when it cannot be exchanged', async () => {
    const refused = start({ accepts: false });
    refused.dispatch(migrateTiToken(older));
    await settle();
    expect(refused.types()).toEqual(['LOGIN_MIGRATE_TI_TOKEN', 'SET_DEFAULT_SCREEN']);

    setConnection({ type: 'none' });
    const offline = start();
    offline.dispatch(migrateTiToken(older));
    await settle();
    expect(offline.types()).toEqual(['LOGIN_MIGRATE_TI_TOKEN', 'SHOW_INFO', 'SET_DEFAULT_SCREEN']);
  });
});

test('after a start the stored token is used again', () => {
  const { dispatch, header } = start({ state: { user: trainerAccount } });
  dispatch(appRehydrateFinished());
  expect(header()).toEqual({ Authorization: 'Bearer access-1' });
  dispatch(clearData());
  dispatch(appRehydrateFinished());
  expect(header()).toEqual({ Authorization: 'Bearer null' });
});
