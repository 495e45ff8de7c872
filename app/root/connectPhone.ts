import type { Store } from 'redux';
import type { Persistor } from '@/core/persistence';
import { appStateChanged, firstRun } from '@/lifecycle/actions';
import { deepLinkReceive } from '@/navigation/deepLinks/actions';
import { onAppStateChange } from '@/platform/appState';
import { onLink, readLaunchLink } from '@/platform/links';
import { audioSession } from '@/ui/media/audioSession';
import { watchOrientation } from '@/ui/media/screenLock';
import type { RootState, ServiceRegistry } from './types';

/** Turns what happens on the phone into actions, once the root component stands. */
export function connectPhone(store: Store<RootState>, persistor: Persistor, { Ws }: ServiceRegistry): void {
  onAppStateChange((state) => {
    store.dispatch(appStateChanged(state));
    // That was a change, too.
    if (state !== 'active') void persistor.flush();
  });
  watchOrientation();
  Ws.configureWebSocket(store);
  store.dispatch(firstRun());
  audioSession.setActive(false);
  const open = (link: string | null) => {
    if (link) store.dispatch(deepLinkReceive(link));
  };
  readLaunchLink().then(open, () => undefined);
  onLink(open);
}
