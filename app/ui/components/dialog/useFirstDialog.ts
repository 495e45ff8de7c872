import { useEffect, useEffectEvent } from 'react';

/** Runs once the screen stands, for one that comes back with its dialog: after a start their host is a moment late. */
export function useFirstDialog(open: () => void): void {
  const onStanding = useEffectEvent(open);
  useEffect(() => {
    const timer = setTimeout(() => onStanding());
    return () => clearTimeout(timer);
  }, []);
}
