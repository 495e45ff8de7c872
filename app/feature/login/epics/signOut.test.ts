import { NEVER, of, throwError } from 'rxjs';
import { runEpics } from '@/testing/epics';
import { trainerAccount } from '@/testing/state';
import { logoutClearUserData, logoutUser } from '@/base/account/actions';
import { connectivityChange } from '@/live/connectivity/actions';
import { credentials } from '@/platform/credentials';
import { tray } from '@/platform/push/index.scripted';
import { releasePushToken } from '../signOuts';
import { logoutEpic } from './signOut';

function start(logoutAnswer = NEVER, tokens: () => Promise<string[]> = () => Promise.resolve(['null'])) {
  const calls: string[] = [];
  const logout$ = jest.fn(() => logoutAnswer);
  const app = runEpics([logoutEpic], {
    state: { user: trainerAccount, session: { userid: 21 }, device: { token: 'push' } },
    services: {
      userService: { logout$ },
      RequestService: { removeHeader: (name: string) => void calls.push(`without ${name}`) },
      SharedGroupPrefs: { getTokens: tokens, clear: () => void calls.push('cleared') },
    },
  });
  return { ...app, calls, logout$ };
}
beforeEach(() => credentials.remove('signOuts'));
const settle = () => new Promise(setImmediate);

test('signs out here first, then tells the server whom', async () => {
  const { dispatch, types, getState, calls, logout$ } = start();
  dispatch(logoutUser());
  await settle();
  expect(types()).toEqual([
    'LOGOUT_USER',
    'REMINDER_REMOVE_ALL',
    'CLEAR_DATA',
    'HEALTH_DATA_DISCONNECT_HEALTH_KIT',
    'QDNavigation@RESET_TO_ROUTE',
  ]);
  expect(getState().user.token).toBeUndefined();
  expect(getState().device.token).toBe('push');
  expect(getState().nav.routes).toMatchObject([{ routeName: 'LoginScreen' }]);
  expect(calls).toEqual(['cleared', 'without Authorization']);
  // The trainer's own id, although the app was inside a client's account.
  expect(logout$).toHaveBeenCalledWith({ userID: 1, refreshTokens: ['refresh-1', 'null'], pushToken: 'push' });
});

test('neither a failed request nor unreadable preferences keep the user signed in', async () => {
  const { dispatch, types, getState, logout$ } = start(
    throwError(() => new Error('Offline')),
    () => Promise.reject(new Error('Unreadable')),
  );
  dispatch(logoutUser());
  await settle();
  expect(logout$).toHaveBeenCalledWith(expect.objectContaining({ refreshTokens: ['refresh-1'] }));
  expect(getState().user.token).toBeUndefined();
  expect(types()).not.toContain('SHOW_INFO');
});

test('a local sign-out leaves the server and the token header alone', async () => {
  const { dispatch, types, calls, logout$ } = start();
  dispatch(logoutClearUserData());
  await settle();
  expect(types()).toEqual([
    'LOGOUT_CLEAR_USER_DATA',
    'REMINDER_REMOVE_ALL',
    'CLEAR_DATA',
    'QDNavigation@RESET_TO_ROUTE',
  ]);
  expect(calls).toEqual([]);
  expect(logout$).not.toHaveBeenCalled();
});

test('a sign-out of which the service knows nothing yet is told when the connection is back, until it has answered', async () => {
  const { dispatch, logout$ } = start(throwError(() => new Error('Offline')));
  dispatch(logoutUser());
  await settle();
  expect(tray.cleared).toBeGreaterThan(0);
  // The phone now belongs to the next user.
  releasePushToken('push');
  const { dispatch: dispatchNext, logout$: next$ } = start(of({}) as never);
  dispatchNext(connectivityChange(true));
  dispatchNext(connectivityChange(true));
  expect(logout$).toHaveBeenCalledTimes(1);
  expect(next$.mock.calls).toEqual([[{ userID: 1, refreshTokens: ['refresh-1', 'null'], pushToken: '' }]]);
});

test('a keychain that fails keeps nobody signed in, and the service is told all the same', async () => {
  jest.spyOn(credentials, 'set').mockImplementation(() => {
    throw new Error('The keychain is locked');
  });
  const { dispatch, getState, logout$ } = start();
  dispatch(logoutUser());
  await settle();
  expect(getState().user.token).toBeUndefined();
  expect(logout$).toHaveBeenCalledTimes(1);
});
