import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { WeightInput } from './WeightInput';

test('a weight is typed figure by figure, with a point or a comma', () => {
  const entered: (number | null)[] = [];
  function Form() {
    const [value, setValue] = useState<number | null>(null);
    entered.push(value);
    return <WeightInput label="Goal Weight" units="kg" value={value} onChange={setValue} />;
  }
  render(<Form />);
  const field = screen.getByLabelText('Goal Weight in kg');
  for (const text of ['6', '62', '62,', '62.5', '62.55', '6255']) fireEvent.changeText(field, text);
  expect([field.props.value, entered.at(-1)]).toEqual(['62.5', 62.5]);
});
