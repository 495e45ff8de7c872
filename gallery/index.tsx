import { useEffect, useState, type ComponentType } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';
import { AppFrame } from '@/root/AppFrame';
import { buildRootReducer } from '@/root/slices';
import { Label } from '@/ui/components/Label';
import { Ground } from '@/ui/components/overlay/Layer';
import { ScreenContext } from '@/ui/components/screenContext';
import { loadFonts } from '@/ui/theme/fonts';

/** `/?gallery=NAME` opens a page in development. One line a page, sorted by name. */
const pages: Record<string, () => Promise<{ default: ComponentType }>> = {
  animations: () => import('./animations'),
  bar: () => import('./bar'),
  buttons: () => import('./buttons'),
  camera: () => import('./camera'),
  charts: () => import('./charts'),
  dates: () => import('./dates'),
  dragging: () => import('./dragging'),
  emptyPages: () => import('./emptyPages'),
  forms: () => import('./forms'),
  guides: () => import('./guides'),
  habits: () => import('./habits'),
  lists: () => import('./lists'),
  longLists: () => import('./longLists'),
  measures: () => import('./measures'),
  menus: () => import('./menus'),
  messages: () => import('./messages'),
  motion: () => import('./motion'),
  overlays: () => import('./overlays'),
  pictures: () => import('./pictures'),
  reactions: () => import('./reactions'),
  recipients: () => import('./recipients'),
  summaries: () => import('./summaries'),
  targets: () => import('./targets'),
  videos: () => import('./videos'),
  widgets: () => import('./widgets'),
};

/** State as after the first start; no effect runs, so no control can reach the service. */
const store = createStore(buildRootReducer());
const place = { key: store.getState().nav.routes[0]?.key ?? null, isCovered: false };

export function Gallery({ name }: { name: string }) {
  const [Page, setPage] = useState<ComponentType>();
  useEffect(() => {
    void Promise.all([pages[name]?.(), loadFonts()]).then(([page]) => setPage(() => page?.default));
  }, [name]);
  return (
    <Provider store={store}>
      <AppFrame>
        <Ground style={styles.page}>
          <ScrollView contentContainerStyle={styles.content}>
            <ScreenContext value={place}>
              {pages[name] ? Page && <Page /> : <Label>{`Pages: ${Object.keys(pages).join(', ')}`}</Label>}
            </ScreenContext>
          </ScrollView>
        </Ground>
      </AppFrame>
    </Provider>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'white' }, content: { padding: 16, gap: 16 } });
