import { useContext, useEffect, useEffectEvent, useState } from 'react';
import { useStore } from 'react-redux';
import { units } from '@/base/settings/units';
import { useNewUnits } from '@/base/settings/useNewUnits';
import { isDeepEqual } from '@/core/isDeepEqual';
import type { UnitsChange, UserUnits } from '@/core/units';
import type { RootState } from '@/root/types';
import { buildForm, type FormDescription } from '@/ui/components/form/form';
import { useForm } from '@/ui/components/form/useForm';
import { ScreenContext } from '@/ui/components/screenContext';
import { isDrawn } from '../focusEvents';
import { useOnChange, useScreenState } from './useScreenState';

/** Makes weights and lengths mean what they meant. */
type Convert<Value> = (value: Value, change: UnitsChange) => Value;
const asItIs = <Value>(value: Value) => value;

/** The units are those in which it was entered. */
interface Held<Value> {
  value: Value;
  units: UserUnits;
}

/**
 * What a screen holds under a name. A sheet has names of its own, since the screen below may use the same ones; when it
 * closes while its screen stays, it was saved or cancelled, and holds nothing more.
 */
function useHeld<Value>(name: string, convert: Convert<Value>) {
  const { key, isSheet = false } = useContext(ScreenContext);
  const own = isSheet ? `${name} of the sheet` : name;
  const store = useStore<RootState>();
  const { saved, save } = useScreenState<Record<string, Held<Value>>>();
  const [held] = useState(() => {
    const last = saved?.[own];
    return last && convert(last.value, { old: last.units, now: units(store.getState()) });
  });
  const hold = (value?: Value) =>
    save({ [own]: value === undefined ? undefined : { value, units: units(store.getState()) } });
  const onClosed = useEffectEvent(() => {
    if (isSheet && key !== null && isDrawn(key)) hold();
  });
  useEffect(() => () => onClosed(), []);
  return { held, hold };
}

/**
 * `useState` for what somebody enters on a screen: when the phone has ended the app, the screen is there again, and this on
 * it, unless it was as it had begun. The name tells it from what else the screen keeps; the value must survive JSON. In a
 * sheet it goes with the sheet; the screen keeps which sheet is open. With `convert` it follows the user's units.
 */
export function useKept<Value>(name: string, initial: Value | (() => Value), convert: Convert<Value> = asItIs) {
  const { held, hold } = useHeld(name, convert);
  const [first, setFirst] = useState(initial);
  const [value, setValue] = useState<Value>(held === undefined ? first : held);
  useNewUnits((change) => {
    setFirst(convert(first, change));
    setValue(convert(value, change));
  });
  useOnChange(value, () => hold(isDeepEqual(value, first) ? undefined : value));
  return [value, setValue] as const;
}

/** `useKept` for a record of fields. Those that nobody has touched are as in `untouched`, which may change meanwhile. */
export function useKeptFields<Fields extends object>(name: string, untouched: Fields) {
  const [touched, setTouched] = useKept<Partial<Fields>>(name, {});
  const change = (more: Partial<Fields>) =>
    setTouched((old) => {
      const next = { ...old, ...more };
      return isDeepEqual({ ...untouched, ...next }, untouched) ? {} : next;
    });
  return [{ ...untouched, ...touched }, change] as const;
}

/** `useForm` whose texts are there again when the phone has ended the app. `first` are those with which it began. */
export function useKeptForm<Name extends string>(
  description: FormDescription<Name>,
  convert: Convert<Partial<Record<Name, string>>> = asItIs,
) {
  const { held, hold } = useHeld('form', convert);
  const [first, setFirst] = useState(() => buildForm(description).formState);
  const entries = Object.entries<FormDescription<Name>[Name]>(description);
  const shown = useForm(
    Object.fromEntries(
      entries.map(([field, [value, validators]]) => [field, [held?.[field as Name] ?? value, validators]]),
    ) as FormDescription<Name>,
  );
  useNewUnits((change) => {
    setFirst(convert(first, change));
    shown.form.setState(convert(shown.values, change));
  });
  useOnChange(shown.values, (values) => {
    const changed = Object.entries(values).filter(([field, text]) => text !== first[field as Name]);
    hold(changed.length > 0 ? (Object.fromEntries(changed) as typeof values) : undefined);
  });
  return { ...shown, first };
}
