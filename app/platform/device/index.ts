import { nativeApplicationVersion } from 'expo-application';
import * as Crypto from 'expo-crypto';
import { osVersion } from 'expo-device';
import * as SecureStore from 'expo-secure-store';
import { Dimensions } from 'react-native';
import type { Device, WindowSize } from './types';

const KEY = 'device.id';

function readDeviceId(): string {
  const known = SecureStore.getItem(KEY);
  if (known) return known;
  const id = Crypto.randomUUID();
  SecureStore.setItem(KEY, id, { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY });
  return id;
}

export const device: Device = {
  appVersion: nativeApplicationVersion ?? '',
  // React Native would tell Android's API level.
  osVersion: osVersion ?? '',
  deviceId: readDeviceId(),
};

export const readWindow = (): WindowSize => Dimensions.get('window');
