import { startEpics } from '@/base/effects/epic';
import * as User from '@/base/account/selectors';
import { pushActionHandler } from '@/notifications/buttons';
import { crashReporter } from '@/platform/crashReporter';
import { connectPhone } from './connectPhone';
import type { AppStore } from './createAppStore';
import { rootEpics } from './epics';
import { createServiceRegistry } from './serviceRegistry';

export { joinSlices } from './joinSlices';

/**
 * Starts all that happens behind the screens, to be called once the stored state is back. The first screen needs none of
 * it, so this code is loaded after the first drawing. Gives the way to stop.
 */
export function startLogic({ store, persistor, listen }: AppStore): () => void {
  const services = createServiceRegistry();
  const state = store.getState();
  services.RequestService.updateHeaders(User.buildAuthHeader(state));
  services.SharedGroupPrefs.setAuthFromState(state);
  pushActionHandler.registerListener(store);
  startEpics({
    epics: rootEpics,
    services,
    store,
    listen,
    report(error) {
      crashReporter.log('Uncaught error was thrown in epic');
      crashReporter.recordError(error);
    },
  });
  return connectPhone(store, persistor, services);
}
