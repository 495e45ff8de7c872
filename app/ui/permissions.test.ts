import { alerts, pressAlertButton } from '@/platform/alert/index.scripted';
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
