import type { PermissionResponse } from 'expo';
import { Camera } from 'expo-camera';
import * as Contacts from 'expo-contacts';
import * as ImagePicker from 'expo-image-picker';
import * as Notifications from 'expo-notifications';
import { PermissionsAndroid, Platform } from 'react-native';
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

/** Since version 11 (API 30) Android lets an app write its downloads without asking. */
const mustAskForStorage = os === 'android' && Number(Platform.Version) < 30;
const { WRITE_EXTERNAL_STORAGE } = PermissionsAndroid.PERMISSIONS;

async function checkStorage(): Promise<PermissionStatus> {
  const isGranted = !mustAskForStorage || (await PermissionsAndroid.check(WRITE_EXTERNAL_STORAGE));
  return isGranted ? 'authorized' : 'undetermined';
}
async function askForStorage(): Promise<PermissionStatus> {
  if (!mustAskForStorage) return 'authorized';
  const answer = await PermissionsAndroid.request(WRITE_EXTERNAL_STORAGE);
  return answer === 'granted' ? 'authorized' : answer === 'denied' ? 'denied' : 'restricted';
}

export const permissions: Permissions = {
  check: async (kind) => (kind === 'storage' ? checkStorage() : toStatus(await sources[kind].check())),
  ask: async (kind) => (kind === 'storage' ? askForStorage() : toStatus(await sources[kind].ask())),
};
