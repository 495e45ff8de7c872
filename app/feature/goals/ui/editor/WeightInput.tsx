import { InputRow } from './InputRow';

interface Props {
  label: string;
  /** Null for an empty field. */
  value: number | null;
  units: string;
  autoFocus?: boolean;
  onChange: (value: number | null) => void;
}

const MAX_LENGTH = 3;

/** A row with a weight in whole units. */
export function WeightInput({ label, value, units, autoFocus = false, onChange }: Props) {
  const shown = value === null ? '' : String(value);
  const change = (text: string) => {
    const number = parseFloat(text);
    if (text === '') onChange(null);
    else if (Number.isFinite(number)) onChange(number);
  };
  return (
    <InputRow
      title={label}
      size="medium"
      unit={units}
      accessibilityLabel={`${label} in ${units}`}
      autoFocus={autoFocus}
      // What was weighed may have a fraction, which is not cut off.
      maxLength={Math.max(MAX_LENGTH, shown.length)}
      value={shown}
      onChangeText={change}
    />
  );
}
