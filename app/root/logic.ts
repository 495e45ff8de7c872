import * as User from '../feature/account/selectors';
import { pushActionHandler } from '../notifications/buttons';
import { connectPhone } from './connectPhone';
import type { AppStore } from './createAppStore';
import { rootEpics } from './epics';
import { createServiceRegistry } from './serviceRegistry';

/**
 * Starts all that happens behind the screens, to be called once the stored state is back. The first screen needs none of
 * it, so this code is loaded after the first drawing. Gives the way to stop.
 */
export function startLogic({ store, persistor, startEpics }: AppStore): () => void {
  const services = createServiceRegistry();
  const state = store.getState();
  services.RequestService.updateHeaders(User.buildAuthHeader(state));
  services.SharedGroupPrefs.setAuthFromState(state);
  pushActionHandler.registerListener(store);
  startEpics(rootEpics, services);
  return connectPhone(store, persistor, services);
}
