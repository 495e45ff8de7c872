import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { ConnectivityListener } from '../live/connectivity/ConnectivityListener';
import { AppNavigator } from '../navigation/AppNavigator';
import { loadScreen } from '../navigation/Screen';
import { onAppStateChange } from '../platform/appState';
import { AlertPromtProvider } from '../ui/components/dialog/AlertPromtProvider';
import { AppOverlay } from '../ui/components/overlay/AppOverlay';
import { PortalHost } from '../ui/components/overlay/portal';
import { ActionSheetProvider } from '../ui/components/sheet/ActionSheetProvider';
import { ButtonSheetProvider } from '../ui/components/sheet/buttonSheet';
import { loadFonts } from '../ui/theme/fonts';
import { createAppStore } from './createAppStore';
import { createServiceRegistry } from './serviceRegistry';

const { store, persistor } = createAppStore(createServiceRegistry());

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
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <ActionSheetProvider>
          <ButtonSheetProvider>
            <AppOverlay>
              <View style={styles.page}>
                <AppNavigator />
                <PortalHost />
              </View>
              <AlertPromtProvider />
            </AppOverlay>
          </ButtonSheetProvider>
        </ActionSheetProvider>
      </SafeAreaProvider>
    </Provider>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
