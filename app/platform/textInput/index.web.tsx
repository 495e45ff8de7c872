import type { Ref } from 'react';
import { TextInput as BrowserTextInput, type TextInputProps } from 'react-native';

/**
 * At once, so that the first digit typed in a field just reached by keys replaces the text, and the second one not the
 * first. A mouse sets its caret after the focus: then the text is selected once more.
 */
function selectAll(field: HTMLInputElement): void {
  field.select();
  const timer = setTimeout(() => document.activeElement === field && field.select());
  field.addEventListener('input', () => clearTimeout(timer), { once: true });
}

/**
 * Browsers put the caret before a text of several lines, phones behind it. A touch moves it afterwards. The first Escape
 * leaves the field, as a phone's back button first puts the keyboard away; fields keep their keys from all else.
 */
export const TextInput = ({
  onFocus,
  onKeyPress,
  selectTextOnFocus,
  ...rest
}: TextInputProps & { ref?: Ref<BrowserTextInput> }) => (
  <BrowserTextInput
    {...rest}
    onFocus={(event) => {
      const field = event.target as unknown as HTMLInputElement;
      if (selectTextOnFocus) selectAll(field);
      else if (rest.multiline) field.setSelectionRange(field.value.length, field.value.length);
      onFocus?.(event);
    }}
    onKeyPress={(event) => {
      const { key, isComposing } = event.nativeEvent as unknown as KeyboardEvent;
      if (key === 'Escape' && !isComposing) (event.target as unknown as HTMLElement).blur();
      onKeyPress?.(event);
    }}
  />
);

/** Phones let a field of several lines grow by themselves. */
export const GROWING = { fieldSizing: 'content' };

/** A browser would take the focus from the field, and the list might close before it answers the touch. */
export const KEEPS_FOCUS = { onMouseDown: (event: Event) => event.preventDefault() };
/** Below such a list the touched control has the focus afterwards. Else it would return to the field from what opens. */
export const TAKES_FOCUS_LATE = {
  ...KEEPS_FOCUS,
  onMouseUp: ({ target }: Event) => (target as Element).closest<HTMLElement>('[tabindex="0"]')?.focus(),
};
