import type { Ref } from 'react';
import { TextInput as BrowserTextInput, type TextInputProps } from 'react-native';

/** Browsers put the caret before a text of several lines, phones behind it. A touch moves it afterwards. */
export const TextInput = ({ onFocus, ...rest }: TextInputProps & { ref?: Ref<BrowserTextInput> }) => (
  <BrowserTextInput
    {...rest}
    onFocus={(event) => {
      const field = event.target as unknown as HTMLTextAreaElement;
      if (rest.multiline) field.setSelectionRange(field.value.length, field.value.length);
      onFocus?.(event);
    }}
  />
);
