import type { ReactElement, Ref } from 'react';
import type { TextInput, TextInputProps } from 'react-native';

export interface MarkedInputProps extends Omit<TextInputProps, 'children' | 'multiline' | 'value'> {
  ref?: Ref<TextInput>;
  value: string;
  /** The same text in parts, where some may stand out: these are elements. */
  parts?: undefined | readonly (string | ReactElement<{ children: string }>)[];
}
