import { AppState } from 'react-native';
import type { AppStateText } from './types';

const KNOWN: readonly string[] = ['active', 'inactive', 'background'] satisfies AppStateText[];
const isKnown = (state: string): state is AppStateText => KNOWN.includes(state);

/** Whether the app is in front by now: iOS also starts it in the background. */
export function readAppState(): AppStateText {
  const state = AppState.currentState;
  return isKnown(state) ? state : 'active';
}

/** Calls the listener whenever the app comes to the front or leaves it. */
export function onAppStateChange(listener: (state: AppStateText) => void): () => void {
  const subscription = AppState.addEventListener('change', (state) => {
    if (isKnown(state)) listener(state);
  });
  return () => subscription.remove();
}
