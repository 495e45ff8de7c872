/** What notifications may do on this phone. */
export interface PushPermissions {
  alert: boolean;
  sound: boolean;
  badge: boolean;
}
