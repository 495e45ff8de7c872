import type { PushPermissions } from './types';

export function readPushPermissions(): Promise<PushPermissions> {
  const isGranted = 'Notification' in window && Notification.permission === 'granted';
  return Promise.resolve({ alert: isGranted, sound: isGranted, badge: false });
}
