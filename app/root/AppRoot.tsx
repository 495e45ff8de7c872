import { useEffect, useState } from 'react';
import { Provider } from 'react-redux';
import { ConnectivityListener } from '../live/connectivity/ConnectivityListener';
import { AppNavigator } from '../navigation/AppNavigator';
import { loadScreen } from '../navigation/Screen';
import { onAppStateChange } from '../platform/appState';
import { loadFonts } from '../ui/theme/fonts';
import { AppFrame } from './AppFrame';
import { createAppStore } from './createAppStore';
import { createServiceRegistry } from './serviceRegistry';

const services = createServiceRegistry();
const { store, persistor } = createAppStore(services);
services.Ws.configureWebSocket(store);

/** The state is restored, and the fonts and the first screen's code are there, so that one drawing is enough. */
const ready = Promise.all([persistor.restore(store), loadFonts(), loadScreen('SplashScreen')]);

export function AppRoot() {
  const [isReady, setReady] = useState(false);
  useEffect(() => void ready.then(() => setReady(true)), []);
  useEffect(
    () =>
      onAppStateChange((state) => {
        if (state !== 'active') persistor.flush();
      }),
    [],
  );
  if (!isReady) return null;
  return (
    <Provider store={store}>
      <ConnectivityListener />
      <AppFrame>
        <AppNavigator />
      </AppFrame>
    </Provider>
  );
}
