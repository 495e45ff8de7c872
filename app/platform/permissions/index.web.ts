import type { PermissionKind, Permissions, PermissionStatus } from './types';

const FROM_BROWSER: Record<string, PermissionStatus> = { granted: 'authorized', denied: 'denied' };
const toStatus = (answer: string) => FROM_BROWSER[answer] ?? 'undetermined';

const isDevice = (kind: PermissionKind) => kind === 'camera' || kind === 'microphone';

async function askForDevice(kind: PermissionKind): Promise<PermissionStatus> {
  try {
    const stream = await navigator.mediaDevices.getUserMedia({
      video: kind === 'camera',
      audio: kind === 'microphone',
    });
    stream.getTracks().forEach((track) => track.stop());
    return 'authorized';
  } catch (error) {
    // Without a camera the app shows a sample, and nobody is asked.
    return error instanceof DOMException && error.name === 'NotFoundError' ? 'authorized' : 'denied';
  }
}

/** The browser's own permissions. It lets the user pick files and contacts without one. */
export const permissions: Permissions = {
  async check(kind) {
    if (isDevice(kind)) {
      const { state } = await navigator.permissions.query({ name: kind as PermissionName });
      return toStatus(state);
    }
    if (kind !== 'notification') return 'authorized';
    return 'Notification' in window ? toStatus(Notification.permission) : 'restricted';
  },
  async ask(kind) {
    if (isDevice(kind)) return askForDevice(kind);
    if (kind !== 'notification') return 'authorized';
    return 'Notification' in window ? toStatus(await Notification.requestPermission()) : 'restricted';
  },
};
