import { useState, type Ref } from 'react';
import { StyleSheet, type TextInput, type TextInputProps } from 'react-native';
import { colors } from '../../theme/colors';
import { TextField } from '../texts';

/** Digits with one separator between them. */
const NUMBER = /^\d*[.,]?\d*$/;

interface Props extends TextInputProps {
  ref?: Ref<TextInput>;
}

/** For one figure. What is no number never gets in, and a comma becomes a point. */
export const FigureField = ({ onChangeText, ...rest }: Props) => (
  <TextField
    placeholderTextColor={colors.gray3}
    keyboardType="decimal-pad"
    selectTextOnFocus
    {...rest}
    onChangeText={(text) => {
      if (NUMBER.test(text)) onChangeText?.(text.replace(',', '.'));
    }}
  />
);

/** A grey box for one figure. */
export function FigureInput({ onFocus, onBlur, style, ...rest }: Props) {
  const [isActive, setActive] = useState(false);
  return (
    <FigureField
      {...rest}
      onFocus={(event) => {
        setActive(true);
        onFocus?.(event);
      }}
      onBlur={(event) => {
        setActive(false);
        onBlur?.(event);
      }}
      style={[styles.input, style, isActive && styles.active]}
    />
  );
}

const styles = StyleSheet.create({
  input: {
    width: 52,
    height: 44,
    padding: 0,
    borderWidth: 2,
    borderRadius: 8,
    borderColor: colors.settingsBackground,
    backgroundColor: colors.settingsBackground,
    fontSize: 17,
    textAlign: 'center',
    color: colors.dark,
  },
  active: { borderColor: colors.lightBlue, backgroundColor: colors.white, outlineWidth: 0 },
});
