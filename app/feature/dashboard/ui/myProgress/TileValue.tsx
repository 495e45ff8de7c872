import { StyleSheet } from 'react-native';
import { Label } from '../../../../ui/components/Label';
import { NumberLabel } from '../../../../ui/components/texts';
import { getHours, getMinutesRemain } from '../../../../ui/format/dateHelper';
import { colors } from '../../../../ui/theme/colors';
import type { TileRecord } from '../../model';

const toText = (value: number) => value.toLocaleString('en', { maximumFractionDigits: 2 });

const Figure = ({ value, unit }: { value: string; unit: string }) => (
  <>
    <NumberLabel style={styles.figure}>{value}</NumberLabel>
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
  return (
    <Label numberOfLines={1}>
      {type === 'bloodPressure' && (
        <>
          <NumberLabel style={styles.figure}>{toText(value)}</NumberLabel>
          <Label style={styles.slash}>/</Label>
        </>
      )}
      <Figure value={toText(type === 'bloodPressure' ? additionalValue : value)} unit={unit} />
    </Label>
  );
}

const styles = StyleSheet.create({
  figure: { fontSize: 26, lineHeight: 32, color: colors.dark },
  slash: { fontSize: 20, color: colors.gray },
  unit: { fontSize: 15, color: colors.gray3 },
});
