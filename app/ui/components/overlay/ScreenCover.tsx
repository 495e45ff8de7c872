import { useContext, useState, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { CoverableView } from '@/platform/covering';
import { useAppSelector } from '../../store';
import { ScreenContext } from '../screenContext';

/** What covers a screen belongs to it: it stays as it is, out of sight and reach, while another screen is on top. */
export function ScreenCover({ children }: { children: ReactNode }) {
  const { isCovered } = useContext(ScreenContext);
  return (
    <CoverableView isCovered={isCovered} style={[styles.cover, isCovered && styles.away]}>
      {children}
    </CoverableView>
  );
}

/** For hosts outside the screens: what they draw belongs to the screen, and to its tab, that showed when it came. */
export function TopScreenCover({ children }: { children: ReactNode }) {
  const opening = useAppSelector(({ nav: { routes, index } }) => routes[index]?.opening ?? 0);
  const openings = useAppSelector(({ nav }) => nav.openings ?? 0);
  const tabs = useAppSelector(({ mainScreenNav }) =>
    Object.values(mainScreenNav)
      .map(({ routes, index }) => routes?.[index]?.routeName)
      .join(),
  );
  const [then] = useState({ openings, tabs });
  // The screen below may close, as after a save.
  const isCovered = opening > then.openings || tabs !== then.tabs;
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
