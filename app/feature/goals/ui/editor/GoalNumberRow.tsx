import { useRef, useState } from 'react';
import { StyleSheet, View, type TextInput } from 'react-native';
import { Pressable } from '@/platform/pressable';
import { ListItem } from '@/ui/components/list/ListItem';
import { ListTitle } from '@/ui/components/list/ListParts';
import { TextField } from '@/ui/components/texts';
import { colors } from '@/ui/theme/colors';

interface Props {
  title: string;
  value: number | string;
  onChange: (text: string) => void;
  placeholder?: number;
}

const MAX_LENGTH = 5;
const NUMBER = /^(\d+\.?\d*|\.\d+)?$/;

/** A row with a number that is not negative. */
export function GoalNumberRow({ title, value, onChange, placeholder = 2400 }: Props) {
  const input = useRef<TextInput>(null);
  // "1." and "1.0" are the same number on the way to "1.05".
  const [typed, setTyped] = useState('');
  const shown = Number(typed) === Number(value) ? typed : String(value || '');
  const change = (text: string) => {
    if (!NUMBER.test(text)) return;
    setTyped(text);
    onChange(text);
  };
  return (
    <Pressable accessible={false} tabIndex={-1} onPress={() => input.current?.focus()}>
      <ListItem size="small">
        <View style={styles.row}>
          <View style={styles.title}>
            <ListTitle>{title}</ListTitle>
          </View>
          <TextField
            ref={input}
            accessibilityLabel={title}
            keyboardType="number-pad"
            maxLength={MAX_LENGTH}
            placeholder={String(placeholder)}
            placeholderTextColor={colors.grayAluminium}
            value={shown}
            onChangeText={change}
            style={styles.input}
          />
        </View>
      </ListItem>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flex: 1 },
  input: { width: 72, height: 40, paddingHorizontal: 4, fontSize: 16, textAlign: 'right', color: colors.dark },
});
