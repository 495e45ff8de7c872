import { useRef } from 'react';
import { StyleSheet, View, type TextInput } from 'react-native';
import { Pressable } from '@/platform/pressable';
import { Label } from '@/ui/components/Label';
import { ListItem } from '@/ui/components/list/ListItem';
import { ListTitle } from '@/ui/components/list/ListParts';
import { TextField } from '@/ui/components/texts';
import { colors } from '@/ui/theme/colors';

interface Props {
  label: string;
  /** Null for an empty field. */
  value: number | null;
  units: string;
  autoFocus?: boolean;
  onChange: (value: number | null) => void;
}

const MAX_LENGTH = 3;

/** A row with a weight in whole units. */
export function WeightInput({ label, value, units, autoFocus = false, onChange }: Props) {
  const input = useRef<TextInput>(null);
  const shown = value === null ? '' : String(value);
  const change = (text: string) => {
    const number = parseFloat(text);
    if (text === '') onChange(null);
    else if (Number.isFinite(number)) onChange(number);
  };
  return (
    <Pressable accessible={false} tabIndex={-1} onPress={() => input.current?.focus()}>
      <ListItem size="medium">
        <View style={styles.row}>
          <View style={styles.label}>
            <ListTitle>{label}</ListTitle>
          </View>
          <TextField
            ref={input}
            accessibilityLabel={`${label} in ${units}`}
            autoFocus={autoFocus}
            keyboardType="number-pad"
            // What was weighed may have a fraction, which is not cut off.
            maxLength={Math.max(MAX_LENGTH, shown.length)}
            value={shown}
            onChangeText={change}
            style={styles.input}
          />
          <Label style={styles.unit}>{units}</Label>
        </View>
      </ListItem>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  label: { flex: 1 },
  input: { width: 72, paddingHorizontal: 4, height: 44, fontSize: 17, textAlign: 'right', color: colors.dark },
  unit: { fontSize: 16, color: colors.gray },
});
