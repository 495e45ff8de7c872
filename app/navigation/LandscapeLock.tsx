import { useEffect, type ReactNode } from 'react';
import { orientation } from '@/platform/orientation';
import { lockToLandscape, lockToPortrait } from '@/ui/media/screenLock';
import { useFocusEvents } from './focusEvents';

/** A screen that holds it lies on its side as long as it is in front. */
export function LandscapeLock({ children }: { children: ReactNode }) {
  useEffect(() => orientation.unlock(), []);
  useFocusEvents(({ type }) => {
    if (type === 'willFocus') lockToLandscape();
    else if (type === 'willBlur') lockToPortrait();
  });
  return children;
}
