import { createAction } from '@reduxjs/toolkit';
import type { PushDeviceInfo } from './registration';

/** Registers the device for push notifications. */
export const configPushNotification = createAction('PUSH_NOTIFICATIONS_CONFIG');
export const devicePing = createAction('DEVICE_PING');
/** The device's address for push notifications. */
export const savePushToken = createAction<string>('SAVE_PUSH_TOKEN');
/** The phone has an address: the service is to know it. `withTest` asks for a notification to try it out. */
export const registerPush = createAction<PushDeviceInfo & { withTest: boolean }>('REGISTER_PUSH');
export const testPush = createAction('TEST_PUSH');
