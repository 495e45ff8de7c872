import { applicationName } from 'expo-application';
import { manufacturer, modelName, osName } from 'expo-device';
import { Paths } from 'expo-file-system';
import { Dimensions } from 'react-native';
import type { DeviceFacts } from './types';

function readFreeStorage(): number {
  try {
    return Paths.availableDiskSpace;
  } catch {
    return NaN;
  }
}

export const readDeviceFacts = (): Promise<DeviceFacts> =>
  Promise.resolve({
    manufacturer: manufacturer ?? '',
    model: modelName ?? '',
    appName: applicationName ?? '',
    osName: osName ?? '',
    freeStorage: readFreeStorage(),
    screen: Dimensions.get('screen'),
  });
