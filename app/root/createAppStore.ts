import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import { createEpicMiddleware } from '../core/epic';
import { createPersistence } from '../core/persistence';
import { navMiddleware } from '../navigation/focusEvents';
import { crashReporter } from '../platform/crashReporter';
import { rootEpics } from './epics';
import { buildPersistConfigs, buildRootReducer, STORAGE_PREFIX } from './slices';
import type { ServiceRegistry } from './types';

export function createAppStore(services: ServiceRegistry) {
  const persistor = createPersistence({
    configs: buildPersistConfigs(),
    prefix: STORAGE_PREFIX,
    report(message, error) {
      crashReporter.log(message);
      crashReporter.recordError(error);
    },
  });
  const epics = createEpicMiddleware(rootEpics, services, (error) => {
    crashReporter.log('Uncaught error was thrown in epic');
    crashReporter.recordError(error);
  });
  const store = createStore(persistor.wrap(buildRootReducer()), applyMiddleware(navMiddleware, epics.middleware));
  epics.start();
  return { store, persistor };
}
