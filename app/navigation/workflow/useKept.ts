import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useNewUnits } from '@/base/settings/useNewUnits';
import { isDeepEqual } from '@/core/isDeepEqual';
import { buildForm, type FormDescription } from '@/ui/components/form/form';
import { useForm } from '@/ui/components/form/useForm';
import { useScreenState } from './useWorkflow';

/** Only from the first change on: a form that nobody has touched does not come back. */
function useOnChange<Value>(value: Value, keep: (value: Value) => void) {
  const last = useRef(value);
  const onChange = useEffectEvent(keep);
  useEffect(() => {
    if (value === last.current) return;
    last.current = value;
    onChange(value);
  }, [value]);
}

/**
 * `useState` for what somebody enters on a screen: when the phone has ended the app, the screen is there again, and this on
 * it, unless it was as it had begun. The name tells it from what else the screen keeps; the value must survive JSON. It
 * belongs into the component that lives as long as the screen does, not into a sheet or editor that comes and goes.
 */
export function useKept<Value>(name: string, initial: Value | (() => Value)) {
  const { saved, save } = useScreenState<Record<string, Value>>();
  const [first] = useState(initial);
  const [value, setValue] = useState<Value>(saved && name in saved ? (saved[name] as Value) : first);
  useOnChange(value, () => save({ [name]: isDeepEqual(value, first) ? undefined : value }));
  return [value, setValue] as const;
}

/** `useForm` whose texts are there again when the phone has ended the app. `first` are those with which it began. */
export function useKeptForm<Name extends string>(description: FormDescription<Name>) {
  const { saved, save } = useScreenState<{ form: Partial<Record<Name, string>> }>();
  const [first] = useState(() => buildForm(description).formState);
  const entries = Object.entries<FormDescription<Name>[Name]>(description);
  const shown = useForm(
    Object.fromEntries(
      entries.map(([field, [value, validators]]) => [field, [saved?.form?.[field as Name] ?? value, validators]]),
    ) as FormDescription<Name>,
  );
  useOnChange(shown.values, (values) => {
    const typed = Object.entries(values).filter(([field, text]) => text !== first[field as Name]);
    save({ form: typed.length > 0 ? (Object.fromEntries(typed) as typeof values) : undefined });
  });
  return { ...shown, first };
}

/** `useNewUnits` for weights and lengths that are kept: before the restart they may have been entered in others. */
export function useUnitsOfKept(convert: Parameters<typeof useNewUnits>[0]) {
  const { saved } = useScreenState();
  return useNewUnits(convert, saved?.units);
}
