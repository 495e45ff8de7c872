import { StyleSheet, View } from 'react-native';
import { Label } from '@/ui/components/Label';
import { ListDivider } from '@/ui/components/list/ListParts';
import { NumberLabel } from '@/ui/components/texts';
import { colors } from '@/ui/theme/colors';
import { getStreakFigures } from '../../streaks';

interface Props {
  currentStreak?: number | undefined;
  longestStreak?: number | undefined;
  /** From 0 to 1. */
  completion?: number;
  isPast?: boolean;
}

export function HabitStreakStats(props: Props) {
  const figures = getStreakFigures(props);
  if (figures.length === 0) return null;
  return (
    <View>
      <ListDivider />
      <View style={styles.row}>
        {figures.map(({ header, value, unit }) => (
          <View key={header} style={styles.column}>
            <Label style={styles.header}>{header}</Label>
            <NumberLabel style={styles.figure}>
              {value}
              <Label style={styles.unit}>{` ${unit}`}</Label>
            </NumberLabel>
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingHorizontal: 16, paddingVertical: 12 },
  column: { flex: 1 },
  header: { fontSize: 13, lineHeight: 18, color: colors.gray },
  figure: { fontSize: 26, lineHeight: 32, color: colors.dark },
  unit: { fontSize: 13, color: colors.gray3 },
});
