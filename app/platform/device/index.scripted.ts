import type { Device, WindowSize } from './types';

export const device: Device = { appVersion: '1.2.3', osVersion: '17.0', deviceId: 'device-1' };

/** Tests set it. */
export const shownWindow: WindowSize = { width: 390, height: 844, scale: 3 };
export const readWindow = (): WindowSize => ({ ...shownWindow });
