import type { Ref } from 'react';
import { StyleSheet, View, type TextInput } from 'react-native';
import { FigureInput } from '@/ui/components/form/FigureInput';
import { Label } from '@/ui/components/Label';
import { colors } from '@/ui/theme/colors';

interface Props {
  label: string;
  value: string;
  unit?: string;
  /** Metres come whole. */
  isWhole?: boolean;
  /** Leads on to the next field; the last one closes the keyboard. */
  onNext?: (() => void) | undefined;
  onChangeText: (text: string) => void;
  ref?: Ref<TextInput>;
}

/** A figure with its unit, at the right of a row. */
export const StatInput = ({ label, value, unit, isWhole = false, onNext, onChangeText, ref }: Props) => (
  <View style={styles.field}>
    <FigureInput
      ref={ref}
      accessibilityLabel={label}
      keyboardType={isWhole ? 'number-pad' : 'decimal-pad'}
      returnKeyType={onNext ? 'next' : 'done'}
      submitBehavior={onNext ? 'submit' : 'blurAndSubmit'}
      onSubmitEditing={onNext}
      value={value}
      onChangeText={onChangeText}
      style={unit === undefined && styles.wide}
    />
    {unit !== undefined && <Label style={styles.unit}>{unit}</Label>}
  </View>
);

const styles = StyleSheet.create({
  field: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  wide: { width: 68 },
  unit: { fontSize: 14, color: colors.gray3 },
});
