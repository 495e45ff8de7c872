import { render } from '@testing-library/react-native';
import type { ReactElement, ReactNode } from 'react';
import { SafeAreaProvider, type Metrics } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import type { Action } from '@/base/effects/epic';
import { buildRootReducer } from '@/root/slices';
import { makeState, type StateParts } from './state';

const phone: Metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 47, bottom: 34, left: 0, right: 0 },
};

const Phone = ({ children }: { children: ReactNode }) => (
  <SafeAreaProvider initialMetrics={phone}>{children}</SafeAreaProvider>
);

/** Draws controls that need no store. */
export const renderOnPhone = (element: ReactElement) => render(element, { wrapper: Phone });

/** Draws an element over a store without effects, and records what it dispatches. */
export function renderWithStore(element: ReactElement, state?: StateParts) {
  const actions: Action[] = [];
  const recorder = () => (next: (action: unknown) => unknown) => (action: unknown) => {
    actions.push(action as Action);
    return next(action);
  };
  const store = createStore(buildRootReducer(), makeState(state), applyMiddleware(recorder));
  renderOnPhone(<Provider store={store}>{element}</Provider>);
  return { store, actions };
}
