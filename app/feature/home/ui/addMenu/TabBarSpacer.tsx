import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TAB_BAR_HEIGHT } from '../MainTabBar';

/** Keeps what floats above it clear of the tab bar. */
export function TabBarSpacer() {
  const { bottom } = useSafeAreaInsets();
  return <View style={[styles.spacer, { marginBottom: bottom }]} />;
}

const styles = StyleSheet.create({ spacer: { height: TAB_BAR_HEIGHT, pointerEvents: 'none' } });
