import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import { createEpicMiddleware, type Action } from '../core/epic';
import { createServiceRegistry } from '../root/serviceRegistry';
import { buildRootReducer } from '../root/slices';
import type { AppEpic, RootState, ServiceRegistry } from '../root/types';
import { makeState, type StateParts } from './state';

type Fakes = { [Name in keyof ServiceRegistry]?: Partial<ServiceRegistry[Name]> };

/** Runs epics in a real store, with fakes in place of the services they call, and records every action. */
export function runEpics(epics: AppEpic[], { state, services }: { state?: StateParts; services?: Fakes } = {}) {
  const actions: Action[] = [];
  const registry = { ...createServiceRegistry(), ...services } as ServiceRegistry;
  const { middleware, start } = createEpicMiddleware<RootState, ServiceRegistry>((error) => {
    throw error;
  });
  const recorder = () => (next: (action: unknown) => unknown) => (action: unknown) => {
    actions.push(action as Action);
    return next(action);
  };
  const store = createStore(buildRootReducer(), makeState(state), applyMiddleware(recorder, middleware));
  start(epics, registry);
  return {
    store,
    services: registry,
    dispatch: (action: Action) => store.dispatch(action),
    getState: () => store.getState(),
    actions,
    types: () => actions.map(({ type }) => type),
  };
}
