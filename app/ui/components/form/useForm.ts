import { useState } from 'react';
import { buildForm, type Form, type FormControl, type FormDescription } from './form';

interface Field extends Pick<FormControl, 'value' | 'isValid'> {
  /** An untouched field shows no error. */
  hasError: boolean;
  onChangeText: (text: string) => void;
}

const readField = ({ value, isDirty, isValid, textInputProps }: FormControl): Field => ({
  value,
  isValid,
  hasError: isDirty && !isValid,
  onChangeText: textInputProps.onChangeText,
});

/** A form changes in place; a drawing needs a picture of it that doesn't. */
const readForm = <Name extends string>({ controls, formState, isValid }: Form<Name>) => ({
  values: formState,
  isValid,
  fields: Object.fromEntries(
    Object.entries<FormControl>(controls).map(([name, control]) => [name, readField(control)]),
  ) as Record<Name, Field>,
});

/** The form of a screen, as the screen draws it. `form` is for its event handlers. */
export function useForm<Name extends string>(description: FormDescription<Name>) {
  const [changed, setChanged] = useState<ReturnType<typeof readForm<Name>> | null>(null);
  const [{ form, initial }] = useState(() => {
    const built: Form<Name> = buildForm(description, () => setChanged(readForm(built)));
    return { form: built, initial: readForm(built) };
  });
  return { form, ...(changed ?? initial) };
}
