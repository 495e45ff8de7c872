import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** Keeps a screen's main button floating at the bottom centre. */
export function BottomFloatingContainer({ children }: { children?: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  return <View style={[styles.floating, { paddingBottom: bottom }]}>{children}</View>;
}

const styles = StyleSheet.create({
  floating: {
    position: 'absolute',
    bottom: 32,
    alignSelf: 'center',
    minWidth: 156,
    maxWidth: 254,
    marginHorizontal: 82,
    pointerEvents: 'box-none',
  },
});
