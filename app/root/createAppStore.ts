import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import { createEpicMiddleware } from '../core/epic';
import { createPersistence } from '../core/persistence';
import { Enterprise } from '../feature/login/enterprise';
import { Splash } from '../feature/login/splash';
import * as Group from '../feature/settings/selectors';
import { firstScreenEpic } from '../lifecycle/firstScreen';
import { Migrations } from '../lifecycle/olderApp';
import { navMiddleware } from '../navigation/focusEvents';
import { Workflow } from '../navigation/workflow/selectors';
import { crashReporter } from '../platform/crashReporter';
import { buildPersistConfigs, buildRootReducer, STORAGE_PREFIX } from './slices';
import type { RootState, ServiceRegistry } from './types';

const reportEpic = (error: unknown) => {
  crashReporter.log('Uncaught error was thrown in epic');
  crashReporter.recordError(error);
};

/** The store chooses the first screen by itself. All other epics are started later, see `logic.ts`. */
export function createAppStore() {
  const persistor = createPersistence({
    configs: buildPersistConfigs(),
    prefix: STORAGE_PREFIX,
    report(message, error) {
      crashReporter.log(message);
      crashReporter.recordError(error);
    },
  });
  const first = createEpicMiddleware<RootState, Parameters<typeof firstScreenEpic>[2]>(reportEpic);
  const others = createEpicMiddleware<RootState, ServiceRegistry>(reportEpic);
  const store = createStore(
    persistor.wrap(buildRootReducer()),
    applyMiddleware(navMiddleware, first.middleware, others.middleware),
  );
  first.start([firstScreenEpic], { Enterprise, Group, Migrations, Splash, Workflow });
  return { store, persistor, startEpics: others.start };
}
export type AppStore = ReturnType<typeof createAppStore>;
