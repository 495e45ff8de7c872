import type { Validator } from '../../format/validators';

/** What may be put into a field. It holds a text: a missing value or one that is no number becomes an empty one. */
type Input = string | number | null | undefined;
type Values<Name extends string> = Partial<Record<Name, string>>;

/** By field: its first value, and the rules that it must pass. */
export type FormDescription<Name extends string> = Record<Name, [value: Input, validators?: readonly Validator[]]>;

const toText = (value: Input): string => (value == null || Number.isNaN(value) ? '' : String(value));

export interface FormControl {
  readonly value: string;
  /** The user has changed it. */
  readonly isDirty: boolean;
  /** Left out of the form until it is enabled again. It keeps its value. */
  readonly isDisabled: boolean;
  readonly isValid: boolean;
  readonly textInputProps: { value: string; onChangeText: (text: string) => void };
  /** Marks it as changed if asked to, and never as unchanged. */
  setState(value: Input, markDirty?: boolean): void;
  setDirty(isDirty: boolean): void;
  setDisabled(isDisabled: boolean): void;
}

function buildControl(initial: Input, validators: readonly Validator[], onChange: () => void): FormControl {
  let [value, isDirty, isDisabled] = [toText(initial), false, false];
  const onChangeText = (text: string) => {
    [value, isDirty] = [text, true];
    onChange();
  };
  return {
    get value() {
      return value;
    },
    get isDirty() {
      return isDirty;
    },
    get isDisabled() {
      return isDisabled;
    },
    get isValid() {
      return validators.every((accepts) => accepts(value));
    },
    get textInputProps() {
      return { value, onChangeText };
    },
    setState(next, markDirty = false) {
      [value, isDirty] = [toText(next), isDirty || markDirty];
      onChange();
    },
    setDirty(next) {
      isDirty = next;
      onChange();
    },
    setDisabled(next) {
      isDisabled = next;
      onChange();
    },
  };
}

export interface Form<Name extends string> {
  readonly controls: Readonly<Record<Name, FormControl>>;
  /** The values of the enabled fields. */
  readonly formState: Values<Name>;
  readonly isValid: boolean;
  readonly isDirty: boolean;
  setState(values: Partial<Record<Name, Input>>, markDirty?: boolean): void;
  /** Of all fields: before a save, so that all errors show. */
  setDirty(isDirty: boolean): void;
  setDisabled(names: readonly Name[], isDisabled?: boolean): void;
}

/** The fields of one screen. Every change of a field tells the values of all that are enabled. */
export function buildForm<Name extends string>(
  description: FormDescription<Name>,
  onChange?: (values: Values<Name>) => void,
): Form<Name> {
  const names = Object.keys(description) as Name[];
  const update = () => onChange?.(form.formState);
  const controls = Object.fromEntries(
    names.map((name) => {
      const [value, validators = []] = description[name];
      return [name, buildControl(value, validators, update)];
    }),
  ) as Record<Name, FormControl>;
  const enabled = () => names.filter((name) => !controls[name].isDisabled);
  const form: Form<Name> = {
    controls,
    get formState() {
      return Object.fromEntries(enabled().map((name) => [name, controls[name].value])) as Values<Name>;
    },
    get isValid() {
      return enabled().every((name) => controls[name].isValid);
    },
    get isDirty() {
      return enabled().some((name) => controls[name].isDirty);
    },
    setState(values, markDirty) {
      names.forEach((name) => {
        if (Object.hasOwn(values, name)) controls[name].setState(values[name], markDirty);
      });
      update();
    },
    setDirty: (isDirty) => names.forEach((name) => controls[name].setDirty(isDirty)),
    setDisabled: (chosen, isDisabled = true) => chosen.forEach((name) => controls[name].setDisabled(isDisabled)),
  };
  return form;
}
