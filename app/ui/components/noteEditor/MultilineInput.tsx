import type { Ref } from 'react';
import { StyleSheet, type TextInput, type TextInputProps } from 'react-native';
import { TextField } from '../texts';

const PADDING = /^padding/;

/** A field for long texts. The space inside it is always the same. */
export function MultilineInput({ style, ...rest }: TextInputProps & { ref?: Ref<TextInput> }) {
  const withoutPadding = Object.fromEntries(
    Object.entries(StyleSheet.flatten(style) ?? {}).filter(([name]) => !PADDING.test(name)),
  );
  return <TextField multiline {...rest} style={{ ...withoutPadding, padding: 16 }} />;
}
