import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

interface Props {
  /** As wide as the screen. */
  wide?: boolean;
  children?: ReactNode;
}
/** Keeps a screen's main button floating at the bottom centre. */
export function BottomFloatingContainer({ wide = false, children }: Props) {
  const { bottom } = useSafeAreaInsets();
  return <View style={[styles.floating, wide ? styles.wide : styles.box, { paddingBottom: bottom }]}>{children}</View>;
}

const styles = StyleSheet.create({
  floating: { position: 'absolute', bottom: 32, pointerEvents: 'box-none' },
  box: { alignSelf: 'center', minWidth: 156, maxWidth: 254, marginHorizontal: 82 },
  wide: { left: 16, right: 16 },
});
