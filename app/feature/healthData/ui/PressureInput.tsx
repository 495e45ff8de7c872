import { StyleSheet, View } from 'react-native';
import { FigureField } from '@/ui/components/form/FigureInput';
import { GrayLabel } from '@/ui/components/measures/GrayLabel';
import { colors } from '@/ui/theme/colors';

interface Field {
  value: string;
  hasError: boolean;
  onChangeText: (text: string) => void;
}

interface Props {
  title: string;
  unit: string;
  systolic: Field;
  diastolic: Field;
}

/** Both figures of a blood pressure, as one writes them: 120/80. */
export function PressureInput({ title, unit, systolic, diastolic }: Props) {
  const input = (label: string, { value, hasError, onChangeText }: Field) => (
    <FigureField
      aria-label={label}
      aria-invalid={hasError}
      value={value}
      onChangeText={onChangeText}
      autoCapitalize="none"
      style={styles.field}
    />
  );
  return (
    <View style={styles.row}>
      <GrayLabel text={title} style={[styles.title, (systolic.hasError || diastolic.hasError) && styles.invalid]} />
      {input('Systolic', systolic)}
      <View style={styles.divider} />
      {input('Diastolic', diastolic)}
      <GrayLabel text={unit} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16, gap: 4 },
  title: { flex: 1 },
  invalid: { color: colors.inputError },
  field: { width: 52, height: 44, padding: 0, fontSize: 18, textAlign: 'center', color: colors.dark },
  divider: { width: 1, height: 24, backgroundColor: colors.gray3, transform: [{ rotate: '20deg' }] },
});
