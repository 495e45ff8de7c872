import { useState } from 'react';
import { InputRow } from './InputRow';

interface Props {
  title: string;
  value: number | string;
  onChange: (text: string) => void;
  placeholder?: number;
}

const MAX_LENGTH = 5;
const NUMBER = /^(\d+\.?\d*|\.\d+)?$/;

/** A row with a number that is not negative. */
export function GoalNumberRow({ title, value, onChange, placeholder = 2400 }: Props) {
  // "1." and "1.0" are the same number on the way to "1.05".
  const [typed, setTyped] = useState('');
  const shown = Number(typed) === Number(value) ? typed : String(value || '');
  const change = (text: string) => {
    if (!NUMBER.test(text)) return;
    setTyped(text);
    onChange(text);
  };
  return (
    <InputRow
      title={title}
      size="small"
      maxLength={MAX_LENGTH}
      placeholder={String(placeholder)}
      value={shown}
      onChangeText={change}
    />
  );
}
