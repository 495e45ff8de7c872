import { useEffect, useState } from 'react';
import { timing, useAnimatedValue } from '../animate';

/** A value that runs to 1 to show something and to 0 to hide it. What it hides stays mounted until then. */
export function useVisibility(visible: boolean, duration: number, start = 0) {
  const shown = useAnimatedValue(start);
  const [isMounted, setMounted] = useState(visible);
  if (visible && !isMounted) setMounted(true);
  useEffect(() => {
    // Hidden from the start: nothing has to go.
    if (!isMounted) return;
    // A new run cuts a hide short, which then does not count as finished.
    timing(shown, visible ? 1 : 0, duration).start(({ finished }) => {
      if (finished && !visible) setMounted(false);
    });
    // Only a change of `visible` starts a run.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [visible, shown]);
  return { shown, isMounted };
}
