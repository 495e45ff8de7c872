import type { PermissionResponse } from 'expo';
import { Camera } from 'expo-camera';
import * as Contacts from 'expo-contacts';
import * as ImagePicker from 'expo-image-picker';
import * as Notifications from 'expo-notifications';
import { os } from '../os';
import type { PermissionKind, Permissions, PermissionStatus } from './types';

interface Source {
  check: () => Promise<PermissionResponse>;
  ask: () => Promise<PermissionResponse>;
}

const sources: Record<Exclude<PermissionKind, 'storage'>, Source> = {
  photo: {
    check: () => ImagePicker.getMediaLibraryPermissionsAsync(),
    ask: () => ImagePicker.requestMediaLibraryPermissionsAsync(),
  },
  camera: { check: Camera.getCameraPermissionsAsync, ask: Camera.requestCameraPermissionsAsync },
  microphone: { check: Camera.getMicrophonePermissionsAsync, ask: Camera.requestMicrophonePermissionsAsync },
  notification: {
    check: () => Notifications.getPermissionsAsync(),
    ask: () => Notifications.requestPermissionsAsync(),
  },
  contacts: { check: Contacts.getPermissionsAsync, ask: Contacts.requestPermissionsAsync },
};

function toStatus({ granted, status, canAskAgain }: PermissionResponse): PermissionStatus {
  if (granted) return 'authorized';
  if (status !== 'denied') return 'undetermined';
  // iOS never asks twice, which is an ordinary refusal there.
  return os === 'android' && !canAskAgain ? 'restricted' : 'denied';
}

export const permissions: Permissions = {
  // The phones of today let an app write its downloads without asking.
  check: async (kind) => (kind === 'storage' ? 'authorized' : toStatus(await sources[kind].check())),
  ask: async (kind) => (kind === 'storage' ? 'authorized' : toStatus(await sources[kind].ask())),
};
