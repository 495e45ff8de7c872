import { startingEpics } from '@/base/effects/epic';
import * as User from '@/base/account/selectors';
import { units } from '@/base/settings/units';
import { doInPieces, giveWay } from '@/core/giveWay';
import { pushActionHandler } from '@/notifications/buttons';
import { crashReporter } from '@/platform/crashReporter';
import { connectPhone } from './connectPhone';
import type { AppStore } from './createAppStore';
import { rootEpics } from './epics';
import { createServiceRegistry } from './serviceRegistry';

export { joinSlices } from './joinSlices';

/**
 * Starts all that happens behind the screens, to be called once the stored state is back, and once a run: Android may
 * draw the root component anew. The first screen needs none of it, so this code is loaded after the first drawing, and
 * all in pieces, for people tap meanwhile.
 */
export async function startLogic({ store, persistor, listen }: AppStore): Promise<void> {
  const services = createServiceRegistry();
  await giveWay();
  const state = store.getState();
  // Screens have asked for data already. In other units than the user's they would be asked for twice.
  services.RequestService.updateHeaders({ ...User.buildAuthHeader(state), Units: JSON.stringify(units(state)) });
  services.SharedGroupPrefs.setAuthFromState(state);
  pushActionHandler.registerListener(store);
  await giveWay();
  const epics = rootEpics;
  await giveWay();
  const report = (error: unknown) => {
    crashReporter.log('Uncaught error was thrown in epic');
    crashReporter.recordError(error);
  };
  await doInPieces(startingEpics({ epics, services, store, listen, report }));
  connectPhone(store, persistor, services);
}
