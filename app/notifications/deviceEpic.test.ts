import { of, throwError } from 'rxjs';
import type { ApiResponse } from '@/api/requestService';
import { appLoggedIn } from '@/core/actions';
import { logoutUser } from '@/base/account/actions';
import { granted } from '@/platform/permissions/index.scripted';
import { tray } from '@/platform/push/index.scripted';
import { runEpics } from '@/testing/epics';
import { clientAccount, trainerAccount } from '@/testing/state';
import { devicePing, registerPush, testPush } from './actions';
import { deviceEpic } from './deviceEpic';
import { configurePushNotification, getDeviceInfoForPush } from './registration';

const info = getDeviceInfoForPush('address');
const flush = () => jest.advanceTimersByTimeAsync(0);

function start(user: object = clientAccount) {
  const deviceService = {
    registerPush: jest.fn((..._args: unknown[]) => Promise.resolve({})),
    ping$: jest.fn((..._args: unknown[]) => of({} as ApiResponse<object>)),
    testPush$: jest.fn((..._args: unknown[]) => of({} as ApiResponse<object>)),
  };
  const Ws = { connect: jest.fn() };
  const app = runEpics([deviceEpic], { state: { user, device: { token: 'stored' } }, services: { deviceService, Ws } });
  return { ...app, deviceService, Ws };
}

beforeEach(() => {
  jest.useFakeTimers();
  tray.reset();
});
afterEach(() => jest.useRealTimers());

test('the service learns the address of a client and sends a test; the calendar is loaded anew', async () => {
  const { dispatch, actions, getState, deviceService } = start();
  dispatch(registerPush({ ...info, withTest: true }));
  await flush();
  expect(deviceService.registerPush.mock.calls).toEqual([
    [21, 2, 'address', '1.2.3', 'device-1', 'com.quellorand.app', '\nOSVersion: 17.0\nAppVersion: 1.2.3'],
  ]);
  expect(deviceService.testPush$.mock.calls).toEqual([['iOS', 'address', 'com.quellorand.app']]);
  expect(getState().device.token).toBe('address');
  expect(actions.at(-1)).toEqual({ type: 'REFRESH_CALENDAR' });
});

test('with nobody signed in the address is only kept; for a trainer no calendar is loaded', async () => {
  const nobody = start({});
  nobody.dispatch(registerPush({ ...info, withTest: false }));
  await flush();
  expect(nobody.deviceService.registerPush).not.toHaveBeenCalled();
  expect(nobody.getState().device.token).toBe('address');

  const trainer = start(trainerAccount);
  trainer.dispatch(registerPush({ ...info, withTest: false }));
  await flush();
  expect(trainer.types()).toEqual(['REGISTER_PUSH', 'SAVE_PUSH_TOKEN', 'NO_OP', 'NO_OP']);
});

test('a failed registration is repeated every ten seconds, until it succeeds or the user leaves', async () => {
  const { dispatch, getState, deviceService } = start();
  deviceService.registerPush.mockRejectedValueOnce(new Error('offline'));
  dispatch(registerPush({ ...info, withTest: false }));
  await jest.advanceTimersByTimeAsync(9_999);
  expect(deviceService.registerPush).toHaveBeenCalledTimes(1);
  await jest.advanceTimersByTimeAsync(1);
  expect(getState().device.token).toBe('address');

  deviceService.registerPush.mockRejectedValue(new Error('offline'));
  dispatch(registerPush({ ...info, withTest: false }));
  await flush();
  dispatch(logoutUser());
  await jest.advanceTimersByTimeAsync(60_000);
  expect(deviceService.registerPush).toHaveBeenCalledTimes(3);
});

test('a ping or a test that fails troubles nobody', () => {
  const { dispatch, deviceService } = start();
  const failure = throwError(() => new Error('offline'));
  deviceService.ping$.mockReturnValue(failure);
  deviceService.testPush$.mockReturnValue(failure);
  dispatch(devicePing());
  dispatch(testPush());
  dispatch(devicePing());
  expect(deviceService.ping$.mock.calls).toEqual(Array(2).fill([21, 2, 'stored', '1.2.3']));
});

test('a sign-in connects the live channel and registers the phone', () => {
  const { dispatch, types, Ws } = start();
  dispatch(appLoggedIn(undefined));
  expect(Ws.connect).toHaveBeenCalledTimes(1);
  expect(types()).toEqual(['APP_LOGGED_IN', 'PUSH_NOTIFICATIONS_CONFIG', 'HEALTH_DATA_CHECK_DEVICES_CONNECTIVITY']);
});

test.each([
  ['denied', 0],
  ['undetermined', 0],
  ['authorized', 1],
] as const)('with the permission %s an iPhone is registered %i times', async (status, times) => {
  granted.now = { notification: status };
  const dispatch = jest.fn();
  await configurePushNotification(dispatch, true);
  tray.register('address');
  expect(dispatch.mock.calls).toEqual(Array(times).fill([registerPush({ ...info, withTest: true })]));
});
