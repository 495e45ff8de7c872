import { useState } from 'react';
import { InputRow } from './InputRow';

interface Props {
  title: string;
  value: number | string;
  onChange: (text: string) => void;
  placeholder?: number | undefined;
  size?: 'small' | 'medium';
  unit?: string;
  accessibilityLabel?: string;
  autoFocus?: boolean;
  /** What may stand in the field on the way to a number. */
  pattern?: RegExp;
}

const NUMBER = /^(?=.{0,5}$)(\d+\.?\d*|\.\d+)?$/;

/** A row with a number that is not negative. */
export function GoalNumberRow({ value, onChange, placeholder, size = 'small', pattern = NUMBER, ...row }: Props) {
  // "1." and "1.0" are the same number on the way to "1.05".
  const [typed, setTyped] = useState('');
  const shown = Number(typed) === Number(value) ? typed : String(value || '');
  const change = (entered: string) => {
    const text = entered.replace(',', '.');
    // What was worked out may be longer than what can be typed. It is cut from its end.
    if (!pattern.test(text) && !shown.startsWith(text)) return;
    setTyped(text);
    onChange(text);
  };
  return (
    <InputRow
      {...row}
      size={size}
      keyboardType="decimal-pad"
      placeholder={placeholder === undefined ? undefined : String(placeholder)}
      value={shown}
      onChangeText={change}
    />
  );
}
