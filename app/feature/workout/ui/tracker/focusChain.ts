import { createContext } from 'react';
import type { TextInput } from 'react-native';

/** Leads from one field of a long form to the next, in the order of their places. */
export function createFocusChain() {
  const fields = new Map<number, TextInput>();
  const after = (place: number) => Math.min(...[...fields.keys()].filter((other) => other > place));
  return {
    join: (place: number) => (field: TextInput | null) => {
      if (field) fields.set(place, field);
      else fields.delete(place);
    },
    /** After the last field the keyboard closes. */
    next: (place: number) => {
      const field = fields.get(after(place));
      if (field) field.focus();
      else fields.get(place)?.blur();
    },
  };
}
export const FocusChain = createContext(createFocusChain());
