import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** Where a screen's main button stands, floating or in a `BottomBar`. */
export const mainButton = StyleSheet.create({
  room: { alignItems: 'center', paddingHorizontal: 78 },
  box: { width: '100%', minWidth: 164, maxWidth: 254, pointerEvents: 'box-none' },
});

/** Keeps a screen's main button floating at the bottom centre, as wide as leaves room for what floats in the corners. */
export function BottomFloatingContainer({ children }: { children?: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[mainButton.room, styles.floating, { paddingBottom: bottom }]}>
      <View style={mainButton.box}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  floating: { position: 'absolute', bottom: 32, left: 0, right: 0, pointerEvents: 'box-none' },
});
