import { GoalNumberRow } from './GoalNumberRow';

interface Props {
  label: string;
  /** Null for an empty field. */
  value: number | null;
  units: string;
  autoFocus?: boolean;
  onChange: (value: number | null) => void;
}

/** A row with a weight: up to three figures, and one behind the point. */
export const WeightInput = ({ label, value, units, autoFocus = false, onChange }: Props) => (
  <GoalNumberRow
    title={label}
    size="medium"
    unit={units}
    accessibilityLabel={`${label} in ${units}`}
    autoFocus={autoFocus}
    pattern={/^\d{0,3}(\.\d?)?$/}
    value={value ?? ''}
    onChange={(text) => onChange(Number(text) || null)}
  />
);
