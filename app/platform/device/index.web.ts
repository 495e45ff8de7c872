import { Dimensions } from 'react-native';
import { tryToStore } from '../storage/index.web';
import type { Device, WindowSize } from './types';

const KEY = 'device.id';

function readDeviceId(): string {
  const known = localStorage.getItem(KEY);
  if (known) return known;
  const id = crypto.randomUUID();
  tryToStore(KEY, id);
  return id;
}

/** Plays a phone of today. */
export const device: Device = { appVersion: '1.0.0', osVersion: '17.0', deviceId: readDeviceId() };

export const readWindow = (): WindowSize => Dimensions.get('window');
