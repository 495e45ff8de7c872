import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '../../theme/colors';
import { adjustable } from '../adjustable';

interface Props {
  /** How many pages there are. */
  number?: number;
  /** The current one, from 0. */
  active?: number;
  /** Keys and assistive tools turn the pages here: a finger's swipe is not theirs. */
  onTurn: (page: number) => void;
  style?: StyleProp<ViewStyle>;
}

/** The dots under a view that is paged through. */
export function PageIndicator({ number = 0, active = 0, onTurn, style }: Props) {
  const { bottom } = useSafeAreaInsets();
  const turn = (page: number) => {
    if (page >= 0 && page < number) onTurn(page);
  };
  return (
    <View style={[styles.area, { paddingBottom: bottom }, style]}>
      <View
        {...adjustable({
          value: active + 1,
          min: 1,
          max: number,
          text: `${active + 1} of ${number}`,
          onStep: (direction) => turn(active + direction),
        })}
        aria-label="Page"
        style={styles.row}
      >
        {Array.from({ length: number }, (_, page) => (
          <View key={page} style={[styles.dot, page === active && styles.active]} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  area: { pointerEvents: 'none' },
  row: { flexDirection: 'row', alignSelf: 'center', alignItems: 'flex-end', height: 24 },
  dot: { width: 10, height: 10, marginHorizontal: 3, borderWidth: 1, borderRadius: 5, borderColor: colors.lightBlue },
  active: { backgroundColor: colors.lightBlue },
});
