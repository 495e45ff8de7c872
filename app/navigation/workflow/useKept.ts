import { useContext, useEffect, useEffectEvent, useState } from 'react';
import { useNewUnits } from '@/base/settings/useNewUnits';
import { isDeepEqual } from '@/core/isDeepEqual';
import type { UnitsChange } from '@/core/units';
import { buildForm, type FormDescription } from '@/ui/components/form/form';
import { useForm } from '@/ui/components/form/useForm';
import { ScreenContext } from '@/ui/components/screenContext';
import { isDrawn } from '../focusEvents';
import { useOnChange, useScreenState } from './useScreenState';

/** Makes weights and lengths mean what they meant. */
type Convert<Value> = (value: Value, change: UnitsChange) => Value;
const asItIs = <Value>(value: Value) => value;

/** A sheet has names of its own: the screen below may use the same ones. */
function useOwnName(name: string): string {
  const { isSheet = false } = useContext(ScreenContext);
  return isSheet ? `${name} of the sheet` : name;
}

/** A sheet that closes while its screen stays was saved or cancelled. */
function useOnSheetClosed(giveUp: () => void) {
  const { key, isSheet = false } = useContext(ScreenContext);
  const onClosed = useEffectEvent(() => {
    if (isSheet && key !== null && isDrawn(key)) giveUp();
  });
  useEffect(() => () => onClosed(), []);
}

/**
 * `useState` for what somebody enters on a screen: when the phone has ended the app, the screen is there again, and this on
 * it, unless it was as it had begun. The name tells it from what else the screen keeps; the value must survive JSON. In a
 * sheet it goes with the sheet; the screen keeps which sheet is open. With `convert` it follows the user's units.
 */
export function useKept<Value>(key: string, initial: Value | (() => Value), convert: Convert<Value> = asItIs) {
  const name = useOwnName(key);
  const { saved, save, sinceSaved } = useScreenState<Record<string, Value>>();
  const [first, setFirst] = useState(initial);
  const [value, setValue] = useState<Value>(() =>
    saved && name in saved ? convert(saved[name] as Value, sinceSaved) : first,
  );
  useNewUnits((change) => {
    setFirst(convert(first, change));
    setValue(convert(value, change));
  });
  useOnChange(value, () => save({ [name]: isDeepEqual(value, first) ? undefined : value }));
  useOnSheetClosed(() => save({ [name]: undefined }));
  return [value, setValue] as const;
}

const changesOf = <Fields extends object>(fields: Partial<Fields>, first: Partial<Fields>) =>
  Object.fromEntries(
    Object.entries(fields).filter(([name, value]) => !isDeepEqual(value, first[name as keyof Fields])),
  ) as Partial<Fields>;

/** `useKept` for a record of fields: those that nobody has changed begin anew, as a day that was today. */
export function useKeptFields<Fields extends object>(name: string, initial: () => Fields) {
  const [first] = useState(initial);
  const [changed, setChanged] = useKept<Partial<Fields>>(name, {});
  const change = (more: Partial<Fields>) => setChanged((old) => changesOf({ ...old, ...more }, first));
  return [{ ...first, ...changed }, change] as const;
}

/** `useForm` whose texts are there again when the phone has ended the app. `first` are those with which it began. */
export function useKeptForm<Name extends string>(
  description: FormDescription<Name>,
  convert: Convert<Partial<Record<Name, string>>> = asItIs,
) {
  const own = useOwnName('form');
  const { saved, save, sinceSaved } = useScreenState<Record<string, Partial<Record<Name, string>>>>();
  const [first, setFirst] = useState(() => buildForm(description).formState);
  const [typed] = useState(() => saved?.[own] && convert(saved[own], sinceSaved));
  const entries = Object.entries<FormDescription<Name>[Name]>(description);
  const shown = useForm(
    Object.fromEntries(
      entries.map(([field, [value, validators]]) => [field, [typed?.[field as Name] ?? value, validators]]),
    ) as FormDescription<Name>,
  );
  useNewUnits((change) => {
    setFirst(convert(first, change));
    shown.form.setState(convert(shown.values, change));
  });
  useOnChange(shown.values, (values) => {
    const changed = changesOf(values, first);
    save({ [own]: isDeepEqual(changed, {}) ? undefined : changed });
  });
  useOnSheetClosed(() => save({ [own]: undefined }));
  return { ...shown, first };
}
