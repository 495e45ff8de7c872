import { Dimensions } from 'react-native';
import { os } from '../os';
import type { DeviceFacts } from './types';

/** Plays a phone of the system that the page plays. */
const PHONES = {
  ios: { manufacturer: 'Apple', model: 'iPhone', osName: 'iOS' },
  android: { manufacturer: 'Google', model: 'Pixel', osName: 'Android' },
} as const;

export async function readDeviceFacts(): Promise<DeviceFacts> {
  const { quota = NaN, usage = 0 } = await navigator.storage.estimate().catch(() => ({}) as StorageEstimate);
  return { ...PHONES[os], appName: 'Quellorand', freeStorage: quota - usage, screen: Dimensions.get('screen') };
}
