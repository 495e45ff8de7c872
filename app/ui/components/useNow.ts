import { useSyncExternalStore } from 'react';
import { onAppStateChange } from '@/platform/appState';

const MINUTE = 60_000;

const listeners = new Set<() => void>();
let stop: (() => void) | undefined;

/** Tells all of them twice a minute, and when the app comes back: phones stop its timers while it sleeps. */
function start(): () => void {
  const tell = () => listeners.forEach((listener) => listener());
  const timer = setInterval(tell, MINUTE / 2);
  const leave = onAppStateChange(tell);
  return () => {
    clearInterval(timer);
    leave();
  };
}

function watchClock(listener: () => void): () => void {
  listeners.add(listener);
  stop ??= start();
  return () => {
    listeners.delete(listener);
    if (listeners.size > 0) return;
    stop?.();
    stop = undefined;
  };
}

/**
 * What is worked out from the clock, such as `useNow(() => getDayLabel(date))`: it is worked out again as time goes on,
 * and drawn again once it reads differently. It must be a text, a number or a yes or no.
 */
export const useNow = <Value extends string | number | boolean | null>(read: () => Value): Value =>
  useSyncExternalStore(watchClock, read);
