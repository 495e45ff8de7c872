import type { DeviceFacts } from './types';

export const facts: DeviceFacts = {
  manufacturer: 'Maker',
  model: 'Model 1',
  appName: 'Quellorand',
  osName: 'iOS',
  freeStorage: 1_500_000,
  screen: { width: 390, height: 844 },
};

export const readDeviceFacts = (): Promise<DeviceFacts> => Promise.resolve(facts);
