import type { Connectivity } from './types';

function onChange(listener: () => void): () => void {
  addEventListener('online', listener);
  addEventListener('offline', listener);
  listener();
  return () => {
    removeEventListener('online', listener);
    removeEventListener('offline', listener);
  };
}

/**
 * A browser does not tell through what it is online: it plays a phone on Wi-Fi, or with "?connection=cellular" in the
 * address one without.
 */
const type = new URLSearchParams(location.search).get('connection') === 'cellular' ? 'cellular' : 'wifi';

export const connectivity: Connectivity = {
  isOnline: () => Promise.resolve(navigator.onLine),
  onOnlineChange: (listener) => onChange(() => listener(navigator.onLine)),
  onConnectionChange: (listener) => onChange(() => listener({ type: navigator.onLine ? type : 'none' })),
};
