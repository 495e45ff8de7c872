import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import { createActionRelay } from '@/base/effects/actionRelay';
import { createPersistence } from '@/core/persistence';
import { firstScreenMiddleware } from '@/lifecycle/firstScreen';
import { navMiddleware } from '@/navigation/focusEvents';
import { crashReporter } from '@/platform/crashReporter';
import { buildPersistConfigs, buildRootReducer, STORAGE_PREFIX } from './slices';

/** The store chooses the first screen by itself. The epics start later and listen then, see `logic.ts`. */
export function createAppStore() {
  const persistor = createPersistence({
    configs: buildPersistConfigs(),
    prefix: STORAGE_PREFIX,
    report(message, error) {
      crashReporter.log(message);
      crashReporter.recordError(error);
    },
  });
  const { middleware, listen } = createActionRelay();
  const store = createStore(
    persistor.wrap(buildRootReducer()),
    applyMiddleware(navMiddleware, firstScreenMiddleware, middleware),
  );
  return { store, persistor, listen };
}
export type AppStore = ReturnType<typeof createAppStore>;
