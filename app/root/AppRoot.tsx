import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Provider } from 'react-redux';
import { logoutUser } from '@/base/account/actions';
import { navigateFirstScreen } from '@/lifecycle/actions';
import { appErrorHandler } from '@/lifecycle/crashGuard';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { ConnectivityListener } from '@/live/connectivity/ConnectivityListener';
import { AppNavigator } from '@/navigation/AppNavigator';
import { isFirstScreen } from '@/navigation/routes';
import { loadScreen } from '@/navigation/Screen';
import { crashReporter } from '@/platform/crashReporter';
import { installGlobalErrorHandler } from '@/platform/globalErrors';
import { orientation } from '@/platform/orientation';
import { hideLaunchScreen, keepLaunchScreen } from '@/platform/launchScreen';
import { DoubleTapCover } from '@/ui/components/DoubleTapGuard';
import { FullScreenLoader } from '@/ui/components/loading/LoadingOverlay';
import { Ground, LayerGuard } from '@/ui/components/overlay/Layer';
import { loadFonts } from '@/ui/theme/fonts';
import { AppFrame } from './AppFrame';
import { createAppStore } from './createAppStore';
import { ErrorBoundary } from './ErrorBoundary';
import { ScreenOverlays } from './ScreenOverlays';

const app = createAppStore();
const { store, persistor } = app;

const handleError = appErrorHandler(store, persistor, {
  stopAction: logoutUser,
  throwEventAction: qdUsageThrowEvent,
});
installGlobalErrorHandler(handleError);

/** Only a browser fetches code, and the network may come back. */
const loadLogic = (): Promise<typeof import('./logic')> =>
  import('./logic').catch(async (error: unknown) => {
    crashReporter.recordError(error);
    await new Promise((resolve) => setTimeout(resolve, 3000));
    return loadLogic();
  });

let preparing: ReturnType<typeof loadLogic> | undefined;
/** Once a run: the effects, and the slices that the first drawing does not need. */
function prepareLogic(): ReturnType<typeof loadLogic> {
  preparing ??= loadLogic().then(async (logic) => {
    await logic.joinSlices(app);
    return logic;
  });
  return preparing;
}

async function openFirstScreen(): Promise<void> {
  await app.restore();
  // Mostly the way is clear at once, and no splash has to be drawn.
  store.dispatch(navigateFirstScreen());
  const { routes, index } = store.getState().nav;
  const name = routes[index]?.routeName;
  if (!name) return;
  // What cannot be fetched now is asked for again where it is drawn.
  const code = loadScreen(name).catch(() => undefined);
  if (!isFirstScreen(name)) await prepareLogic();
  await code;
}

keepLaunchScreen();

type Stage = 'starting' | 'late' | 'ready';

let firstStage: Stage = 'starting';
/** All that the first drawing needs, so that one is enough. Mostly it is there before React begins. */
const ready = Promise.all([openFirstScreen(), loadFonts()]).then(() => {
  firstStage = 'ready';
});

/** Until nothing is left to draw; but in the background the phone may never be called idle. Safari knows no idleness. */
const idle = () =>
  new Promise<unknown>((resolve) => {
    if ('requestIdleCallback' in globalThis) requestIdleCallback(resolve, { timeout: 500 });
    else setTimeout(resolve, 100);
  });

let running: Promise<void> | undefined;

/** Milliseconds. A start that takes no longer shows no loading indicator. */
const PATIENCE = 300;

export function AppRoot() {
  const [stage, setStage] = useState(firstStage);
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
  useEffect(() => {
    if (stage !== 'ready') return;
    orientation.lock('PORTRAIT');
    running ??= idle()
      .then(prepareLogic)
      .then(({ startLogic }) => startLogic(app))
      // Without its effects the app would answer no tap.
      .catch((error: unknown) => handleError(error, true));
  }, [stage]);
  useEffect(() => {
    if (stage !== 'starting') hideLaunchScreen();
  }, [stage]);
  if (stage === 'starting') return null;
  if (stage === 'late') return <FullScreenLoader />;
  return (
    <Provider store={store}>
      <ErrorBoundary onError={(error) => handleError(error, true)}>
        <ConnectivityListener />
        <DoubleTapCover>
          <AppFrame>
            <Ground style={styles.page}>
              <AppNavigator />
            </Ground>
            <ScreenOverlays />
          </AppFrame>
          <LayerGuard />
        </DoubleTapCover>
      </ErrorBoundary>
    </Provider>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
