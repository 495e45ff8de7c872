import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '../theme/colors';
import { mainButton } from './BottomFloatingContainer';

/** Holds a screen's main button below what scrolls, where `BottomFloatingContainer` has it too. */
export function BottomBar({ children }: { children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[mainButton.room, styles.bar, { paddingBottom: 32 + bottom }]}>
      <View style={mainButton.box}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { paddingTop: 12, borderTopWidth: 1, borderColor: colors.listSeparatorColor },
});
