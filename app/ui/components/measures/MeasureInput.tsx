import { useImperativeHandle, useRef, type Ref } from 'react';
import { StyleSheet, type TextInput, type TextInputProps } from 'react-native';
import { Pressable } from '@/platform/pressable';
import { colors } from '../../theme/colors';
import { FigureField } from '../form/FigureInput';
import { FINGER, FOCUS_INSIDE } from '../Touchable';
import { GrayLabel } from './GrayLabel';

interface Props extends Pick<TextInputProps, 'onChangeText' | 'onFocus' | 'onBlur' | 'onSubmitEditing'> {
  title: string;
  value: string;
  unit: string;
  valid?: boolean;
  ref?: Ref<TextInput>;
}

/** A low row in which one figure is typed. */
export function MeasureInput({ title, value, unit, valid = true, ref, ...events }: Props) {
  const field = useRef<TextInput>(null);
  useImperativeHandle(ref, () => field.current as TextInput);
  return (
    // The whole row leads to the field, which alone would be small for a finger.
    <Pressable accessible={false} focusable={false} onPress={() => field.current?.focus()} style={styles.row}>
      <GrayLabel text={title} style={[styles.title, !valid && styles.invalid]} />
      <FigureField
        {...events}
        ref={field}
        accessibilityLabel={title}
        aria-invalid={!valid}
        value={value}
        autoCapitalize="none"
        returnKeyType="next"
        submitBehavior="submit"
        style={styles.value}
      />
      <GrayLabel text={unit} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { height: FINGER, flexDirection: 'row', alignItems: 'center', gap: 4 },
  title: { flexShrink: 1 },
  invalid: { color: colors.inputError },
  value: {
    ...FOCUS_INSIDE,
    flex: 1,
    minWidth: 56,
    height: FINGER,
    padding: 0,
    fontSize: 18,
    textAlign: 'right',
    color: colors.dark,
  },
});
