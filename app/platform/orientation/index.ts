import * as Screen from 'expo-screen-orientation';
import { crashReporter } from '../crashReporter';
import type { OrientationName, ScreenOrientation } from './types';

const { Orientation, OrientationLock } = Screen;

const toName = (orientation: Screen.Orientation): OrientationName => {
  if (orientation === Orientation.PORTRAIT_DOWN) return 'PORTRAITUPSIDEDOWN';
  return [Orientation.LANDSCAPE_LEFT, Orientation.LANDSCAPE_RIGHT].includes(orientation) ? 'LANDSCAPE' : 'PORTRAIT';
};

/** A phone that doesn't turn is no reason to stop. */
const attempt = (change: Promise<void>) =>
  void change.catch((error: unknown) => crashReporter.log(`The screen cannot turn: ${String(error)}`));

export const orientation: ScreenOrientation = {
  read: async () => toName(await Screen.getOrientationAsync()),
  lock: (to) => attempt(Screen.lockAsync(to === 'PORTRAIT' ? OrientationLock.PORTRAIT_UP : OrientationLock.LANDSCAPE)),
  unlock: () => attempt(Screen.unlockAsync()),
  onChange(listener) {
    const subscription = Screen.addOrientationChangeListener(listener);
    return () => subscription.remove();
  },
};
