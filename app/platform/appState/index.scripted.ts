import type { AppStateText } from './types';

const listeners = new Set<(state: AppStateText) => void>();

export function onAppStateChange(listener: (state: AppStateText) => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Lets a test move the app to the back or to the front. */
export const setAppState = (state: AppStateText) => listeners.forEach((listener) => listener(state));
