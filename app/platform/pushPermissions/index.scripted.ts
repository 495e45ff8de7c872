import type { PushPermissions } from './types';

export const readPushPermissions = (): Promise<PushPermissions> =>
  Promise.resolve({ alert: false, sound: false, badge: false });
