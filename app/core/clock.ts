import { onAppStateChange } from '@/platform/appState';

const HALF_MINUTE = 30_000;

const listeners = new Set<() => void>();
let stop: (() => void) | undefined;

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

/**
 * Calls the listener each half minute, on the stroke, so that a new day begins on time; and when the app comes back:
 * phones stop its timers while it sleeps.
 */
export function watchClock(listener: () => void): () => void {
  listeners.add(listener);
  stop ??= start();
  return () => {
    listeners.delete(listener);
    if (listeners.size > 0) return;
    stop?.();
    stop = undefined;
  };
}
