import { createContext, useContext, useEffect, useEffectEvent } from 'react';
import type { Middleware } from 'redux';
import type { NavState } from './model';

export type FocusEvent = 'willFocus' | 'didFocus' | 'willBlur' | 'didBlur';
export interface FocusPayload {
  type: FocusEvent;
  stackState: NavState;
}
type Listener = (payload: FocusPayload) => void;

/** The key of the route that a component stands in. */
export const RouteKeyContext = createContext<string | null>(null);

const listeners = new Map<string, Set<Listener>>();

const tell = (key: string | undefined, type: FocusEvent, stackState: NavState) => {
  if (key !== undefined) [...(listeners.get(key) ?? [])].forEach((listener) => listener({ type, stackState }));
};

/** Tells screens that they gain or lose the focus, after each change of the stack; "did" waits for the transition. */
export const navMiddleware: Middleware<object, { nav: NavState }> = (store) => {
  /** The route that lost the focus and the one that gets it, until the transition between them has ended. */
  let moving: { from: string; to: string } | undefined;
  return (next) => (action) => {
    const before = store.getState().nav;
    const result = next(action);
    const nav = store.getState().nav;
    if (nav === before) return result;
    const [from, to] = [before.routes[before.index]?.key, nav.routes[nav.index]?.key];
    if (from !== undefined && to !== undefined && from !== to) {
      moving = { from: moving?.from ?? from, to };
      tell(from, 'willBlur', nav);
      tell(to, 'willFocus', nav);
    }
    if (moving && !store.getState().nav.isTransitioning) {
      const { from: left, to: reached } = moving;
      moving = undefined;
      tell(left, 'didBlur', nav);
      tell(reached, 'didFocus', nav);
    }
    return result;
  };
};

/** Calls the listener with the focus events of the route that the component stands in. */
export function useFocusEvents(listener: Listener): void {
  const key = useContext(RouteKeyContext);
  const onEvent = useEffectEvent(listener);
  useEffect(() => {
    if (key === null) return;
    const own: Listener = (payload) => onEvent(payload);
    const ofRoute = listeners.get(key) ?? new Set();
    listeners.set(key, ofRoute.add(own));
    return () => {
      ofRoute.delete(own);
      if (ofRoute.size === 0) listeners.delete(key);
    };
  }, [key]);
}
