import { useEffect, useState } from 'react';
import { Provider } from 'react-redux';
import { logoutUser } from '../feature/account/actions';
import * as User from '../feature/account/selectors';
import { appErrorHandler } from '../lifecycle/crashGuard';
import { findMainScreen } from '../lifecycle/firstScreen';
import { qdUsageThrowEvent } from '../lifecycle/usageActions';
import { ConnectivityListener } from '../live/connectivity/ConnectivityListener';
import { AppNavigator } from '../navigation/AppNavigator';
import type { RouteName } from '../navigation/routeNames';
import { loadScreen } from '../navigation/Screen';
import { pushActionHandler } from '../notifications/buttons';
import { installGlobalErrorHandler } from '../platform/globalErrors';
import { hideLaunchScreen, keepLaunchScreen } from '../platform/launchScreen';
import { FullScreenLoader } from '../ui/components/loading/LoadingOverlay';
import { loadFonts } from '../ui/theme/fonts';
import { AppFrame } from './AppFrame';
import { connectPhone } from './connectPhone';
import { createAppStore } from './createAppStore';
import { ErrorBoundary } from './ErrorBoundary';
import { ScreenOverlays } from './ScreenOverlays';
import { createServiceRegistry } from './serviceRegistry';

const services = createServiceRegistry();
const { store, persistor } = createAppStore(services);
pushActionHandler.registerListener(store);

const handleError = appErrorHandler(store, persistor, {
  stopAction: logoutUser,
  throwEventAction: qdUsageThrowEvent,
});
installGlobalErrorHandler(handleError);

/** Ahead of time. What cannot be fetched now is asked for again where it is drawn. */
const prepare = (name: RouteName) => loadScreen(name).catch(() => undefined);

/** Before the first screen shows, the service and the phone's own extensions know who is signed in. */
async function restore(): Promise<void> {
  await persistor.restore(store);
  const state = store.getState();
  services.RequestService.updateHeaders(User.buildAuthHeader(state));
  services.SharedGroupPrefs.setAuthFromState(state);
  // Mostly it follows the splash at once.
  await prepare(User.isSignedIn(state) ? findMainScreen(state)[0] : services.Enterprise.Routes.loginScreen());
}

keepLaunchScreen();
/** All that the first drawing needs, so that one is enough. */
const ready = Promise.all([restore(), loadFonts(), prepare('SplashScreen')]);

/** Milliseconds. A start that takes no longer shows no loading indicator. */
const PATIENCE = 300;

type Stage = 'starting' | 'late' | 'ready';

export function AppRoot() {
  const [stage, setStage] = useState<Stage>('starting');
  useEffect(() => {
    const late = setTimeout(() => setStage('late'), PATIENCE);
    ready.then(
      () => {
        clearTimeout(late);
        setStage('ready');
      },
      // A stored state that cannot be taken over is thrown away after a few tries.
      (error: unknown) => handleError(error, true),
    );
    return () => clearTimeout(late);
  }, []);
  useEffect(() => connectPhone(store, persistor, services), []);
  useEffect(() => {
    if (stage !== 'starting') hideLaunchScreen();
  }, [stage]);
  if (stage === 'starting') return null;
  if (stage === 'late') return <FullScreenLoader />;
  return (
    <Provider store={store}>
      <ErrorBoundary onError={(error) => handleError(error, true)}>
        <ConnectivityListener />
        <AppFrame>
          <AppNavigator />
          <ScreenOverlays />
        </AppFrame>
      </ErrorBoundary>
    </Provider>
  );
}
