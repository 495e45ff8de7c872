import { alerts, pressAlertButton } from '@/platform/alert/index.scripted';
import * as platform from '@/platform/os';
import { granted } from '@/platform/permissions/index.scripted';
import type { PermissionStatus } from '@/platform/permissions/types';
import { opened } from '@/platform/systemSettings/index.scripted';
import { requestPermission } from './permissions';

const settle = () => new Promise(setImmediate);

async function request(now: PermissionStatus, whenAsked: PermissionStatus, callOnDenied = false) {
  granted.now = { camera: now };
  granted.whenAsked = { camera: whenAsked };
  const onAnswer = jest.fn();
  requestPermission.request('camera', onAnswer, callOnDenied);
  await settle();
  return onAnswer.mock.calls;
}

test('what is granted, or granted when asked, goes on at once', async () => {
  expect(await request('authorized', 'denied')).toEqual([['authorized', 'authorized']]);
  expect(await request('undetermined', 'authorized')).toEqual([['authorized', 'undetermined']]);
  expect(await request('undetermined', 'denied')).toEqual([]);
  expect(await request('undetermined', 'denied', true)).toEqual([['undetermined']]);
  expect(alerts).toEqual([]);
});

test('a permission that was refused for good leads to the settings', async () => {
  expect(await request('denied', 'authorized')).toEqual([]);
  expect(alerts[0]?.message).toContain('access to your camera');
  pressAlertButton('Settings');
  expect(opened.count).toBe(1);
  expect(await request('restricted', 'authorized', true)).toEqual([['restricted']]);
});

test('on Android who refused once reads the reason before the phone asks again', async () => {
  jest.replaceProperty(platform, 'os', 'android');
  granted.now = { photo: 'denied' };
  granted.whenAsked = { photo: 'authorized' };
  const onAnswer = jest.fn();
  requestPermission.requestExplained('photo', 'Photos', 'To save yours', onAnswer);
  await settle();
  expect(onAnswer).not.toHaveBeenCalled();
  expect(alerts.at(-1)).toMatchObject({ title: 'Photos', message: 'To save yours' });
  pressAlertButton('Ok');
  await settle();
  expect(onAnswer).toHaveBeenCalledTimes(1);
});
