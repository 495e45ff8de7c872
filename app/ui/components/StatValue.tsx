import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { colors } from '../theme/colors';
import { NumberLabel } from './texts';

interface Props {
  /** Minutes and seconds come as a pair, with a unit each. */
  value: number | string | readonly string[];
  unit?: string | readonly string[] | undefined;
  /** What was gained, lighter than the figure itself. */
  isImprovement?: boolean;
  valueStyle?: StyleProp<TextStyle>;
  unitStyle?: StyleProp<TextStyle>;
}

/** A figure with its unit, small and raised beside it. */
export function StatValue({ value, unit = '', isImprovement = false, valueStyle, unitStyle }: Props) {
  const values = typeof value === 'object' ? value : [String(value)];
  const units = typeof unit === 'object' ? unit : [unit];
  const color = isImprovement ? colors.summary.light : colors.summary.dark;
  return (
    <View style={styles.row}>
      {values.map((part, i) => (
        <View key={i} style={styles.row}>
          <NumberLabel style={[styles.value, { color }, valueStyle]}>{part}</NumberLabel>
          <NumberLabel style={[styles.unit, { color }, unitStyle]}>{units[i]?.trim() ?? ''}</NumberLabel>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 2 },
  value: { fontSize: 26 },
  unit: { marginTop: 3, fontSize: 10 },
});
