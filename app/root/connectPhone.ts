import type { Store } from 'redux';
import type { Persistor } from '@/core/persistence';
import { appStateChanged, firstRun } from '@/lifecycle/actions';
import { deepLinkReceive } from '@/navigation/deepLinks/actions';
import {
  updateHKBloodPressure,
  updateHKEnergyBurned,
  updateHKRestingHeartRate,
  updateHKSleepAnalysis,
  updateHKStep,
} from '@/feature/healthData/actions';
import { onAppStateChange } from '@/platform/appState';
import { crashReporter } from '@/platform/crashReporter';
import { EVENTS } from '@/platform/healthStore';
import { onLink, readLaunchLink } from '@/platform/links';
import { audioSession } from '@/ui/media/audioSession';
import { watchOrientation } from '@/ui/media/screenLock';
import type { RootState, ServiceRegistry } from './types';

/** What the phone measures while the app runs. */
function hearHealthStore({ dispatch }: Store<RootState>, { HealthKitManager: health }: ServiceRegistry): void {
  health.addListener(EVENTS.STEP_CHANGE, ({ data }) => dispatch(updateHKStep(data)));
  health.addListener(EVENTS.RESTING_HEART_RATE_CHANGE, ({ data }) => dispatch(updateHKRestingHeartRate(data)));
  health.addListener(EVENTS.BLOOD_PRESSURE_CHANGE, ({ data }) => dispatch(updateHKBloodPressure(data)));
  health.addListener(EVENTS.ENERGY_BURNED_CHANGE, ({ data }) => dispatch(updateHKEnergyBurned(data)));
  health.addListener(EVENTS.SLEEP_CHANGE, ({ data }) => dispatch(updateHKSleepAnalysis(data)));
  health.setUpBackgroundQueries().catch((error: unknown) => crashReporter.recordError(error));
}

/** Turns what happens on the phone into actions, once the root component stands. */
export function connectPhone(store: Store<RootState>, persistor: Persistor, services: ServiceRegistry): void {
  onAppStateChange((state) => {
    store.dispatch(appStateChanged(state));
    // That was a change, too.
    if (state !== 'active') void persistor.flush();
  });
  watchOrientation();
  services.Ws.configureWebSocket(store);
  hearHealthStore(store, services);
  store.dispatch(firstRun());
  audioSession.setActive(false);
  const open = (link: string | null) => {
    if (link) store.dispatch(deepLinkReceive(link));
  };
  readLaunchLink().then(open, () => undefined);
  onLink(open);
}
