import { useEffect, useState, type ComponentType } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';
import { buildRootReducer } from '../app/root/slices';
import { Label } from '../app/ui/components/Label';
import { PortalHost } from '../app/ui/components/overlay/portal';

/** `/?gallery=NAME` opens a page in development. One line a page, sorted by name. */
const pages: Record<string, () => Promise<{ default: ComponentType }>> = {
  bar: () => import('./bar'),
  buttons: () => import('./buttons'),
};

/** State as after the first start; no effect runs, so no control can reach the service. */
const store = createStore(buildRootReducer());

export function Gallery({ name }: { name: string }) {
  const [Page, setPage] = useState<ComponentType>();
  useEffect(() => void pages[name]?.().then((page) => setPage(() => page.default)), [name]);
  return (
    <Provider store={store}>
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <ScrollView style={styles.page} contentContainerStyle={styles.content}>
          {pages[name] ? Page && <Page /> : <Label>{`Pages: ${Object.keys(pages).join(', ')}`}</Label>}
        </ScrollView>
        <PortalHost />
      </SafeAreaProvider>
    </Provider>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'white' }, content: { padding: 16, gap: 16 } });
