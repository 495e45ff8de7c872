import { getPermissionsAsync } from 'expo-notifications';
import type { PushPermissions } from './types';

/** As they stand; the user is not asked. */
export async function readPushPermissions(): Promise<PushPermissions> {
  const { granted, ios } = await getPermissionsAsync();
  // Android permits all or nothing.
  if (!ios) return { alert: granted, sound: granted, badge: granted };
  return { alert: ios.allowsAlert ?? false, sound: ios.allowsSound ?? false, badge: ios.allowsBadge ?? false };
}
