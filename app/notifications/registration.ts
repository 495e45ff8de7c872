import type { Dispatch } from 'redux';
import { appVersion } from '@/core/config';
import { device } from '@/platform/device';
import { appCode } from '@/platform/edition';
import { os } from '@/platform/os';
import { permissions } from '@/platform/permissions';
import { push } from '@/platform/push';
import { registerPush } from './actions';
import { processNotification } from './process';
import { ACTION } from './pushRecord';

/** How the service knows this phone. */
export const getDeviceInfoForPush = (token: string) => ({
  /** The service's numbers of the two systems. */
  platform: os === 'ios' ? 2 : 1,
  objectID: token,
  version: appVersion,
  deviceUUID: device.deviceId,
  appCode,
  deviceDetail: `\nOSVersion: ${device.osVersion}\nAppVersion: ${appVersion}`,
});
export type PushDeviceInfo = ReturnType<typeof getDeviceInfoForPush>;

/** Registers the phone and hears its notifications. iPhones are only registered once the user has allowed it. */
export async function configurePushNotification(dispatch: Dispatch, withTest = false): Promise<void> {
  if (os === 'ios' && (await permissions.check('notification')) !== 'authorized') return;
  push.configure({
    onRegister: (token) => dispatch(registerPush({ ...getDeviceInfoForPush(token), withTest })),
    onNotification: (notification) => processNotification(notification, dispatch),
  });
}

export const PushNotifications = { configurePushNotification, ACTION, process: processNotification };
