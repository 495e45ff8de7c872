import type { AppStateText } from './types';

const listeners = new Set<(state: AppStateText) => void>();
let now: AppStateText = 'active';

export const readAppState = () => now;

export function onAppStateChange(listener: (state: AppStateText) => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Lets a test move the app to the back or to the front. */
export function setAppState(state: AppStateText): void {
  now = state;
  listeners.forEach((listener) => listener(state));
}
