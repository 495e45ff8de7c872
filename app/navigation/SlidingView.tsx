import { useEffect, useState, type ReactNode } from 'react';
import { Animated, StyleSheet, type ViewStyle } from 'react-native';
import { timing, useAnimatedValue } from '@/ui/components/animate';
import { navbarEvents, SHOW_SWITCH_MENU } from './bar/navbarEvents';

/** The width of the menu that appears on the left. */
const DISTANCE = 286;
const DURATION = 200;

/** Gives way to the menu in which a trainer switches between accounts, and comes back. */
export function SlidingView({ style = styles.view, children }: { style?: ViewStyle; children: ReactNode }) {
  const offset = useAnimatedValue(0);
  // Without need no transform: it would hold fixed layers inside the view.
  const [isMoved, setMoved] = useState(false);
  useEffect(
    () =>
      navbarEvents.on(SHOW_SWITCH_MENU, () => {
        const isAside = navbarEvents.isSwitchMenuOpen();
        setMoved(true);
        timing(offset, isAside ? DISTANCE : 0, DURATION).start(({ finished }) => {
          if (finished) setMoved(isAside);
        });
      }),
    [offset],
  );
  return <Animated.View style={[style, isMoved && { transform: [{ translateX: offset }] }]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({ view: { flex: 1 } });
