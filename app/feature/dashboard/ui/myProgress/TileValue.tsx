import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';
import { Label } from '@/ui/components/Label';
import { NumberLabel } from '@/ui/components/texts';
import { getHours, getMinutesRemain } from '@/ui/format/dateHelper';
import { toFigure } from '@/ui/format/numbers';
import { colors } from '@/ui/theme/colors';
import type { TileRecord } from '../../model';

const Figure = ({ value, unit, style }: { value: string; unit: string; style?: StyleProp<TextStyle> }) => (
  <>
    <NumberLabel style={[styles.figure, style]}>{value}</NumberLabel>
    <Label style={styles.unit}>{` ${unit} `}</Label>
  </>
);

/** The latest value of a measure, each in its own way. */
export function TileValue({ type, value = 0, additionalValue = 0, unit = '' }: TileRecord) {
  if (type === 'sleep') {
    const [hours, minutes] = [getHours(value), getMinutesRemain(value)];
    return (
      <Label numberOfLines={1}>
        {hours !== '0' && <Figure value={hours} unit={hours === '1' ? 'hr' : 'hrs'} />}
        {minutes !== '0' && <Figure value={minutes} unit="min" />}
      </Label>
    );
  }
  // Who measured only one half of a blood pressure has a 0 for the other.
  if (type === 'bloodPressure' && value && additionalValue) {
    return (
      <Label numberOfLines={1}>
        <NumberLabel style={styles.figure}>{toFigure(value)}</NumberLabel>
        <Label style={styles.slash}>/</Label>
        <Figure value={toFigure(additionalValue)} unit={unit} style={styles.second} />
      </Label>
    );
  }
  return (
    <Label numberOfLines={1}>
      <Figure value={toFigure(value || additionalValue)} unit={unit} />
    </Label>
  );
}

const styles = StyleSheet.create({
  figure: { fontSize: 26, lineHeight: 32, color: colors.dark },
  second: { fontSize: 21 },
  slash: { fontSize: 20, color: colors.gray },
  unit: { fontSize: 15, color: colors.gray3 },
});
