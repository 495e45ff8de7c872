import { useEffect, useState } from 'react';
import { useIsOnTop } from '@/navigation/focusEvents';
import { orientation } from '@/platform/orientation';

/** Lets the phone turn while the screen is in front. Gives whether it lies on its side, and what turns it. */
export function useLandscape(): readonly [boolean, () => void] {
  const isOnTop = useIsOnTop();
  const [isLandscape, setLandscape] = useState(false);
  useEffect(() => {
    if (!isOnTop) return;
    let isWatching = true;
    const read = () =>
      void orientation.read().then((name) => {
        if (isWatching) setLandscape(name === 'LANDSCAPE');
      });
    orientation.unlock();
    read();
    const stop = orientation.onChange(read);
    return () => {
      isWatching = false;
      stop();
      setLandscape(false);
      orientation.lock('PORTRAIT');
    };
  }, [isOnTop]);
  const turn = () => {
    // A browser's window doesn't turn, but shows two photos as well.
    setLandscape(!isLandscape);
    orientation.lock(isLandscape ? 'PORTRAIT' : 'LANDSCAPE');
    // A phone that is held upright would turn back at once.
    if (isLandscape) orientation.unlock();
  };
  return [isLandscape, turn];
}
