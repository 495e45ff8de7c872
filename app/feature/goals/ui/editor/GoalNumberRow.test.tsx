import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { GoalNumberRow } from './GoalNumberRow';

test('calories that were worked out of grams are cut figure by figure, and get no longer', () => {
  function Form() {
    const [value, setValue] = useState<number | string>(2348.49);
    return <GoalNumberRow title="Calories" accessibilityLabel="Calories" value={value} onChange={setValue} />;
  }
  render(<Form />);
  const type = (text: string) => {
    fireEvent.changeText(screen.getByLabelText('Calories'), text);
    return screen.getByLabelText('Calories').props.value as string;
  };
  expect(['2348.495', '2348.4', '2348.45', '2348.'].map(type)).toEqual(['2348.49', '2348.4', '2348.4', '2348.']);
});
