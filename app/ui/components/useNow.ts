import { useSyncExternalStore } from 'react';
import { onAppStateChange } from '@/platform/appState';
import { dayjs, type Now } from '../format/day';

const HALF_MINUTE = 30_000;

const listeners = new Set<() => void>();
let stop: (() => void) | undefined;

/**
 * Tells all of them each half minute, on the stroke, so that a new day begins on time; and when the app comes back:
 * phones stop its timers while it sleeps.
 */
function start(): () => void {
  let timer: ReturnType<typeof setTimeout>;
  const tell = () => listeners.forEach((listener) => listener());
  const wait = () => {
    const tick = () => {
      wait();
      tell();
    };
    timer = setTimeout(tick, HALF_MINUTE - (Date.now() % HALF_MINUTE));
  };
  wait();
  const leave = onAppStateChange(tell);
  return () => {
    clearTimeout(timer);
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
 * What is worked out from the clock, such as `useNow((now) => formatDateTime(date, now))`: it is worked out again as time
 * goes on, and drawn again once it reads differently. It must be a text, a number or a yes or no.
 */
export const useNow = <Value extends string | number | boolean | null | undefined>(read: (now: Now) => Value): Value =>
  useSyncExternalStore(watchClock, () => read(dayjs() as Now));
