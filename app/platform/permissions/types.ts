export type PermissionKind = 'photo' | 'camera' | 'microphone' | 'notification' | 'contacts' | 'storage';

/** "restricted": the phone would not even ask the user. */
export type PermissionStatus = 'authorized' | 'denied' | 'restricted' | 'undetermined';

export interface Permissions {
  check(kind: PermissionKind): Promise<PermissionStatus>;
  /** Lets the phone ask the user, where it may. */
  ask(kind: PermissionKind): Promise<PermissionStatus>;
}
