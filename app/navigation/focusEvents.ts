import { useContext, useEffect, useEffectEvent } from 'react';
import type { Middleware } from 'redux';
import { ScreenContext } from '@/ui/components/screenContext';
import { useAppSelector } from '@/ui/store';
import type { NavState } from './model';

type FocusEvent = 'willFocus' | 'didFocus' | 'willBlur' | 'didBlur';
export interface FocusPayload {
  type: FocusEvent;
  stackState: NavState;
}
type Listener = (payload: FocusPayload) => void;

const listeners = new Map<string, Set<Listener>>();

/** The routes whose screens are drawn, and what the others will hear when theirs are: code is loaded when first needed. */
const drawn = new Set<string>();
const missed = new Map<string, FocusPayload[]>();

const deliver = (key: string, payload: FocusPayload) =>
  [...(listeners.get(key) ?? [])].forEach((listener) => listener(payload));

function tell(key: string | undefined, type: FocusEvent, stackState: NavState): void {
  if (key === undefined) return;
  const payload = { type, stackState };
  if (drawn.has(key)) deliver(key, payload);
  else if (type === 'willFocus' || type === 'didFocus') missed.set(key, [...(missed.get(key) ?? []), payload]);
  // Who leaves before the screen was there has seen nothing of it.
  else missed.delete(key);
}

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

/** False once the screen has gone, also with the whole app after an error. */
export const isDrawn = (key: string) => drawn.has(key);

/** Calls the listener with the focus events of the route that the component stands in. */
export function useFocusEvents(listener: Listener): void {
  const { key } = useContext(ScreenContext);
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

/** Whether the route that the component stands in is the one that shows. */
export function useIsOnTop(): boolean {
  const { key } = useContext(ScreenContext);
  return useAppSelector(({ nav }) => nav.routes[nav.index]?.key === key);
}

/** For the component around a screen: its effect runs after those of the screen, when all of it listens. */
export function useDrawnScreen(key: string, isDrawn: boolean): void {
  useEffect(() => {
    if (!isDrawn) return;
    drawn.add(key);
    const payloads = missed.get(key) ?? [];
    missed.delete(key);
    payloads.forEach((payload) => deliver(key, payload));
    return () => void drawn.delete(key);
  }, [key, isDrawn]);
}
