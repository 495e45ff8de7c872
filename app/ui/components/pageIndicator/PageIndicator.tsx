import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '../../theme/colors';

interface Props {
  /** How many pages there are. */
  number?: number;
  /** The current one, from 0. */
  active?: number;
  style?: StyleProp<ViewStyle>;
}

/** The dots under a view that is paged through. */
export function PageIndicator({ number = 0, active = 0, style }: Props) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.area, { paddingBottom: bottom }, style]}>
      <View style={styles.row}>
        {Array.from({ length: number }, (_, page) => (
          <View key={page} style={[styles.dot, page === active && styles.active]} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  area: { pointerEvents: 'none' },
  row: { flexDirection: 'row', justifyContent: 'center', alignItems: 'flex-end', height: 24 },
  dot: { width: 10, height: 10, marginHorizontal: 3, borderWidth: 1, borderRadius: 5, borderColor: colors.lightBlue },
  active: { backgroundColor: colors.lightBlue },
});
