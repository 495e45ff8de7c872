import { useContext, useState, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useStore } from 'react-redux';
import type { Route, RouteName } from '@/navigation/model';
import type { ScreenType } from '@/navigation/tabs/reducer';
import { CoverableView } from '@/platform/covering';
import type { RootState } from '@/root/types';
import { useAppSelector } from '../../store';
import { ScreenContext } from '../screenContext';

const TABS: Partial<Record<RouteName, ScreenType>> = {
  Main: 'client',
  SessionMain: 'clientSession',
  TrainerMain: 'trainer',
};
/** What a main screen shows; others have no tabs. */
export function tabOf({ mainScreenNav }: RootState, route: Route | undefined): string | undefined {
  const type = route && TABS[route.routeName];
  const tabs = type && mainScreenNav[type];
  return tabs?.routes?.[tabs.index]?.routeName;
}

/** What covers a screen belongs to it: it stays as it is, out of sight and reach, while another screen is on top. */
export function ScreenCover({ children }: { children: ReactNode }) {
  const { isCovered } = useContext(ScreenContext);
  return (
    <CoverableView isCovered={isCovered} style={[styles.cover, isCovered && styles.away]}>
      {children}
    </CoverableView>
  );
}

interface TopProps {
  /** It came as its page closed, or was about to, and stays without it. */
  outlivesPage?: boolean;
  children: ReactNode;
}

/**
 * For hosts outside the screens: what they draw belongs to the screen, and to its tab, that showed when it came, and goes
 * with it.
 */
export function TopScreenCover({ outlivesPage = false, children }: TopProps) {
  const store = useStore<RootState>();
  const [then] = useState(() => {
    const { openings = 0, routes, index } = store.getState().nav;
    const page = routes[index];
    return { openings, page, tab: tabOf(store.getState(), page) };
  });
  const hasPage = useAppSelector(({ nav }) => nav.routes.some(({ opening }) => opening === then.page?.opening));
  const isCovered = useAppSelector(
    (state) =>
      (state.nav.routes[state.nav.index]?.opening ?? 0) > then.openings || tabOf(state, then.page) !== then.tab,
  );
  if (!hasPage && !outlivesPage) return null;
  return (
    <ScreenContext value={{ key: null, isCovered }}>
      <ScreenCover>{children}</ScreenCover>
    </ScreenContext>
  );
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  // Hidden by its style, a list or wheel would forget its position, and some phones go on showing the camera's picture.
  away: { transform: [{ translateX: 10_000 }] },
});
