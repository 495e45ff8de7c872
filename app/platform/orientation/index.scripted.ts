import type { OrientationName, ScreenOrientation } from './types';

/** Every lock in order, "any" for an unlocked screen. */
export const locks: ('PORTRAIT' | 'LANDSCAPE' | 'any')[] = [];

let held: OrientationName = 'PORTRAIT';
const listeners = new Set<() => void>();

/** Lets a test turn the phone. */
export function turnPhone(to: OrientationName): void {
  held = to;
  listeners.forEach((listener) => listener());
}

export const orientation: ScreenOrientation = {
  read: () => Promise.resolve(held),
  lock: (to) => void locks.push(to),
  unlock: () => void locks.push('any'),
  onChange(listener) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
};
