import { applyMiddleware, legacy_createStore as createStore, type Middleware } from 'redux';
import { createActionRelay } from '@/base/effects/actionRelay';
import { startEpics, type Action } from '@/base/effects/epic';
import { createServiceRegistry } from '@/root/serviceRegistry';
import { buildRootReducer } from '@/root/slices';
import type { AppEpic, ServiceRegistry } from '@/root/types';
import { makeState, type StateParts } from './state';

type Fakes = { [Name in keyof ServiceRegistry]?: Partial<ServiceRegistry[Name]> };

interface Options {
  state?: StateParts;
  services?: Fakes;
  middleware?: Middleware[];
}

/** Runs epics in a real store, with fakes in place of the services they call, and records every action. */
export function runEpics(epics: AppEpic[], { state, services, middleware = [] }: Options = {}) {
  const actions: Action[] = [];
  const registry = { ...createServiceRegistry(), ...services } as ServiceRegistry;
  const relay = createActionRelay();
  const recorder = () => (next: (action: unknown) => unknown) => (action: unknown) => {
    actions.push(action as Action);
    return next(action);
  };
  const store = createStore(
    buildRootReducer(),
    makeState(state),
    applyMiddleware(recorder, ...middleware, relay.middleware),
  );
  const report = (error: unknown) => {
    throw error;
  };
  startEpics({ epics, services: registry, store, listen: relay.listen, report });
  return {
    store,
    services: registry,
    dispatch: (action: Action) => store.dispatch(action),
    getState: () => store.getState(),
    actions,
    types: () => actions.map(({ type }) => type),
  };
}
