import { orientation } from '@/platform/orientation';
import type { OrientationName } from '@/platform/orientation/types';

let held: OrientationName = 'PORTRAIT';

/** Learns how the phone is held. Gives the way to stop. */
export const watchOrientation = (): (() => void) =>
  orientation.onChange(() => {
    void orientation.read().then((name) => {
      held = name;
    });
  });

/** A phone that already stands that way is turned only by a lock to the other one before. */
function turn(to: 'PORTRAIT' | 'LANDSCAPE', other: typeof to): void {
  if (held === to) orientation.lock(other);
  orientation.lock(to);
}

export const lockToPortrait = (): void => turn('PORTRAIT', 'LANDSCAPE');
export const lockToLandscape = (): void => turn('LANDSCAPE', 'PORTRAIT');
