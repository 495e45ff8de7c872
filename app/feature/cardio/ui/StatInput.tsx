import type { Ref } from 'react';
import { StyleSheet, View, type TextInput } from 'react-native';
import { Label } from '@/ui/components/Label';
import { TextField } from '@/ui/components/texts';
import { colors } from '@/ui/theme/colors';

/** Digits with one separator between them. */
const NUMBER = /^\d*[.,]?\d*$/;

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

/** A figure with its unit, at the right of a row. What is no number never gets in. */
export const StatInput = ({ label, value, unit, isWhole = false, onNext, onChangeText, ref }: Props) => (
  <View style={styles.field}>
    <TextField
      ref={ref}
      accessibilityLabel={label}
      keyboardType={isWhole ? 'number-pad' : 'decimal-pad'}
      returnKeyType={onNext ? 'next' : 'done'}
      submitBehavior={onNext ? 'submit' : 'blurAndSubmit'}
      onSubmitEditing={onNext}
      selectTextOnFocus
      value={value}
      onChangeText={(text) => {
        if (NUMBER.test(text)) onChangeText(text.replace(',', '.'));
      }}
      style={[styles.input, unit === undefined && styles.wide]}
    />
    {unit !== undefined && <Label style={styles.unit}>{unit}</Label>}
  </View>
);

const styles = StyleSheet.create({
  field: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  input: { width: 48, minHeight: 44, padding: 0, fontSize: 16, textAlign: 'right', color: colors.dark },
  wide: { width: 68 },
  unit: { fontSize: 17, color: colors.gray3 },
});
