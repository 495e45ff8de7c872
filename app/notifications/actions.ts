import { createAction } from '@reduxjs/toolkit';

/** Registers the device for push notifications. */
export const configPushNotification = createAction('PUSH_NOTIFICATIONS_CONFIG');
export const devicePing = createAction('DEVICE_PING');
/** The device's address for push notifications. */
export const savePushToken = createAction<string>('SAVE_PUSH_TOKEN');
