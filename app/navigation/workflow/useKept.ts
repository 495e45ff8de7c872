import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { FormDescription } from '@/ui/components/form/form';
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
 * it. The name tells it from what else the screen keeps; the value must survive JSON. It belongs into the component that
 * lives as long as the screen does, not into a sheet or editor that comes and goes.
 */
export function useKept<Value>(name: string, initial: Value | (() => Value)) {
  const { saved, save } = useScreenState<Record<string, Value>>();
  const [value, setValue] = useState<Value>(saved && name in saved ? (saved[name] as Value) : initial);
  useOnChange(value, () => save({ [name]: value }));
  return [value, setValue] as const;
}

/** `useForm` whose texts are there again when the phone has ended the app. */
export function useKeptForm<Name extends string>(description: FormDescription<Name>) {
  const { saved, save } = useScreenState<{ form: Partial<Record<Name, string>> }>();
  const entries = Object.entries<FormDescription<Name>[Name]>(description);
  const shown = useForm(
    Object.fromEntries(
      entries.map(([field, [value, validators]]) => [field, [saved?.form?.[field as Name] ?? value, validators]]),
    ) as FormDescription<Name>,
  );
  useOnChange(shown.values, (form) => save({ form }));
  return shown;
}
