import { TextInput } from 'react-native';
import type { MarkedInputProps } from './types';

/** A field of several lines that grows with its text. Parts of it stand out while it is typed. */
export const MarkedInput = ({ value, parts, ...rest }: MarkedInputProps) =>
  parts ? (
    <TextInput {...rest} multiline>
      {parts}
    </TextInput>
  ) : (
    <TextInput {...rest} multiline value={value} />
  );
