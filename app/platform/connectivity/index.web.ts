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

/** A browser does not tell through what it is online: it plays a phone in a wireless network. */
export const connectivity: Connectivity = {
  isOnline: () => Promise.resolve(navigator.onLine),
  onOnlineChange: (listener) => onChange(() => listener(navigator.onLine)),
  onConnectionChange: (listener) => onChange(() => listener({ type: navigator.onLine ? 'wifi' : 'none' })),
};
