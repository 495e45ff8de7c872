import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import { createActionRelay } from '@/base/effects/actionRelay';
import { createPersistence } from '@/core/persistence';
import { firstScreenMiddleware } from '@/lifecycle/firstScreen';
import { navMiddleware } from '@/navigation/focusEvents';
import { onAppStateChange } from '@/platform/appState';
import { crashReporter } from '@/platform/crashReporter';
import { storage } from '@/platform/storage';
import { buildFirstReducer, firstSlices } from './firstSlices';
import { STORAGE_PREFIX, toPersistConfigs } from './slice';

/**
 * The store begins with what the first screens read, and chooses the first one by itself. The other slices and the
 * epics join later, see `joinSlices.ts` and `logic.ts`.
 */
export function createAppStore() {
  const persistor = createPersistence({
    prefix: STORAGE_PREFIX,
    ownerOf: ({ user }) => (user as { userid?: number } | undefined)?.userid,
    report(message, error) {
      crashReporter.log(message);
      crashReporter.recordError(error);
    },
  });
  const { middleware, listen, missed } = createActionRelay();
  const store = createStore(
    persistor.wrap(buildFirstReducer()),
    applyMiddleware(navMiddleware, firstScreenMiddleware, middleware),
  );
  return {
    store,
    persistor,
    listen,
    missed,
    async restore(): Promise<void> {
      await persistor.restore(store, toPersistConfigs(firstSlices, storage));
      // The system may end an app that is not in front, also one that has only just started.
      onAppStateChange((state) => state !== 'active' && void persistor.flush());
    },
  };
}
export type AppStore = ReturnType<typeof createAppStore>;
