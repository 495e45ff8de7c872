import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isTablet } from '@/core/appState';
import { os } from '@/platform/os';
import { ScrollView } from '@/ui/components/scrolling';
import { colors } from '@/ui/theme/colors';

/** Kept free at the bottom of a day for the button that completes it. */
export function useButtonStrip(): number {
  const { bottom } = useSafeAreaInsets();
  // Android's lists end clear of the phone's own bar by themselves.
  return 82 + (os === 'android' ? 0 : bottom);
}

interface Props {
  children: ReactNode;
  /** What helps with the habit, under a line. */
  lower?: ReactNode;
}

/** The page of a habit's day. It only scrolls where the phone is too low for it. */
export function MainContainer({ children, lower }: Props) {
  return (
    <ScrollView contentContainerStyle={[styles.content, { paddingBottom: useButtonStrip() }]}>
      <View style={styles.upper}>{children}</View>
      {lower !== undefined && (
        <View style={styles.lower}>
          <View style={styles.divider} />
          {lower}
        </View>
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  upper: { flexGrow: 6, justifyContent: 'center', paddingHorizontal: 16, paddingVertical: 12 },
  lower: { flexGrow: 4, alignItems: 'center' },
  divider: {
    alignSelf: 'stretch',
    height: StyleSheet.hairlineWidth,
    marginHorizontal: isTablet() ? 84 : 16,
    backgroundColor: colors.listSeparatorColor,
  },
});
