import type { AppStateText } from './types';

/** A hidden page plays the app in the background. */
export const readAppState = (): AppStateText => (document.hidden ? 'background' : 'active');

export function onAppStateChange(listener: (state: AppStateText) => void): () => void {
  const onChange = () => listener(readAppState());
  const onLeave = () => listener('background');
  document.addEventListener('visibilitychange', onChange);
  addEventListener('pagehide', onLeave);
  return () => {
    document.removeEventListener('visibilitychange', onChange);
    removeEventListener('pagehide', onLeave);
  };
}
