import type { ScreenOrientation } from './types';

const landscape = matchMedia('(orientation: landscape)');

/** A browser's window has the shape that its user gives it. */
export const orientation: ScreenOrientation = {
  read: () => Promise.resolve(landscape.matches ? 'LANDSCAPE' : 'PORTRAIT'),
  lock: () => undefined,
  unlock: () => undefined,
  onChange(listener) {
    landscape.addEventListener('change', listener);
    return () => landscape.removeEventListener('change', listener);
  },
};
