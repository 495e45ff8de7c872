import { act, fireEvent, screen } from '@testing-library/react-native';
import { createRef, useState } from 'react';
import { renderWithStore } from '@/testing/render';
import { ChipsInput, type ChipsInputHandle } from './ChipsInput';

const onBlurInput = jest.fn();
const field = createRef<ChipsInputHandle>();

function Field({ names, collapsible = false }: { names: string[]; collapsible?: boolean }) {
  const [data, setData] = useState(names.map((text, id) => ({ id, text })));
  const remove = (id: number) => setData(data.filter((chip) => chip.id !== id));
  return (
    <ChipsInput
      ref={field}
      data={data}
      collapsible={collapsible}
      onRemove={remove}
      onChange={jest.fn()}
      onBlurInput={onBlurInput}
    />
  );
}

const chips = () => screen.queryAllByText(/^(Ann|Ben|Cem|Dan|Eve|&.*)$/).map(({ props }) => props.children);
const hasInput = () => screen.queryByLabelText('Search for client by name') !== null;
const combine = () => act(() => field.current?.combineChips());
const remove = (name: string) => fireEvent.press(screen.getByRole('button', { name: `Remove ${name}` }));

test('a long row of chips is shortened while the user is elsewhere', () => {
  renderWithStore(<Field names={['Ann', 'Ben', 'Cem', 'Dan']} />);
  expect(chips()).toEqual(['Ann', 'Ben', 'Cem', 'Dan']);
  combine();
  expect([chips(), hasInput()]).toEqual([['Ann', '& 3 more...'], false]);
  remove('Ann');
  expect(chips()).toEqual(['Ben', '& 2 more...']);
  remove('Ben');
  expect([chips(), hasInput()]).toEqual([['Cem', 'Dan'], false]);
  act(() => field.current?.forceInputFocus());
  expect(hasInput()).toBe(true);
});

test('an empty field stays ready for typing', () => {
  renderWithStore(<Field names={[]} />);
  combine();
  expect(onBlurInput).toHaveBeenCalled();
  expect(hasInput()).toBe(true);
});

test('of hundreds the last chosen are shown, and more when asked', () => {
  const names = Array.from({ length: 500 }, (_, index) => (index < 495 ? `N${index}` : 'Ann'));
  renderWithStore(<Field names={names} />);
  const shown = () => screen.getAllByRole('button', { name: /^Remove/ }).length;
  expect([shown(), chips()[0]]).toEqual([30, '& 470 more...']);
  fireEvent.press(screen.getByText('& 470 more...'));
  expect([shown(), chips()[0]]).toEqual([60, '& 440 more...']);
});

test.each([
  [['Anna-Maria Lee Smith', 'Bo', 'Cy'], 'Anna-Maria Lee & 2 more...'],
  [['Christopher Longbottom', 'Bo'], 'Christopher Lon... & 1 more...'],
  [['Maximilian-Leo ', 'Bo'], 'Maximilian-Leo  & 1 more...'],
  [['Christopher Longbottom'], 'Christopher Longbottom'],
])('one chip can stand for all: %p', (names, text) => {
  renderWithStore(<Field collapsible names={names} />);
  combine();
  expect(screen.queryByRole('button', { name: /^Remove/ })).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: text.trim() }));
  expect(screen.getAllByRole('button', { name: /^Remove/ })).toHaveLength(names.length);
});
