import { useRef } from 'react';
import { StyleSheet, View, type TextInput, type TextInputProps } from 'react-native';
import { Pressable } from '@/platform/pressable';
import { Label } from '@/ui/components/Label';
import { ListItem } from '@/ui/components/list/ListItem';
import { ListTitle } from '@/ui/components/list/ListParts';
import { TextField } from '@/ui/components/texts';
import { colors } from '@/ui/theme/colors';

interface Props extends Omit<TextInputProps, 'style'> {
  title: string;
  size: 'small' | 'medium';
  /** Stands after the number. */
  unit?: string;
}

/** A row with a short number at its right edge. All of it leads to the field. */
export function InputRow({ title, size, unit = '', ...field }: Props) {
  const input = useRef<TextInput>(null);
  return (
    <Pressable accessible={false} focusable={false} onPress={() => input.current?.focus()}>
      <ListItem size={size}>
        <View style={styles.row}>
          <View style={styles.title}>
            <ListTitle>{title}</ListTitle>
          </View>
          <TextField
            accessibilityLabel={title}
            keyboardType="number-pad"
            placeholderTextColor={colors.grayAluminium}
            {...field}
            ref={input}
            style={[styles.input, styles[size]]}
          />
          {unit !== '' && <Label style={styles.unit}>{unit}</Label>}
        </View>
      </ListItem>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flex: 1 },
  input: { width: 72, paddingHorizontal: 4, textAlign: 'right', color: colors.dark },
  small: { height: 40, fontSize: 16 },
  medium: { height: 44, fontSize: 17 },
  unit: { fontSize: 16, color: colors.gray },
});
