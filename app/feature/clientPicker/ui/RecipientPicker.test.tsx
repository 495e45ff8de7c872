import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { saveClientsList } from '@/base/account/actions';
import type { ClientRecord } from '@/feature/clients/model';
import { renderWithStore } from '@/testing/render';
import { trainerAccount } from '@/testing/state';
import { clearClients, saveClients, searchMoreClients, updateClientSearch, updateNewMessageUsers } from '../actions';
import { RecipientPicker } from './RecipientPicker';

beforeEach(() => void jest.useFakeTimers());

const person = (id: number, firstName: string): ClientRecord => ({ id, firstName, lastName: 'Lee' });
const [ann, ben, cem, dan] = [person(1, 'Ann'), person(2, 'Ben'), person(3, 'Cem'), person(4, 'Dan')] as const;

const onChange = jest.fn();

function Picker() {
  const [chosen, setChosen] = useState<ClientRecord[]>([ann]);
  const change = (clients: ClientRecord[]) => {
    onChange(clients);
    setChosen(clients);
  };
  return <RecipientPicker show limit={2} selectedClients={chosen} onChange={change} />;
}

function draw() {
  const drawn = renderWithStore(<Picker />, { user: trainerAccount });
  act(() => void drawn.store.dispatch(saveClientsList([ann, ben, cem, dan])));
  // Who was chosen before comes with the list closed.
  fireEvent.press(screen.getByRole('button', { name: 'Ann Lee' }));
  return drawn;
}

const field = () => screen.getByLabelText('Search for client by name');
const offered = () => screen.queryAllByRole('button', { name: /^\w+ Lee$/ }).length;

test('offers whom nobody has chosen, up to the limit', () => {
  const { actions } = draw();
  expect(offered()).toBe(3);
  fireEvent.changeText(field(), 'b');
  expect(actions.at(-1)).toEqual(updateNewMessageUsers({ search: 'b' }));
  fireEvent.press(screen.getByText('Ben Lee'));
  expect(onChange).toHaveBeenLastCalledWith([ann, ben]);
  // The search is over.
  expect([offered(), field().props.value, actions.at(-1)]).toEqual([0, '', clearClients()]);

  fireEvent(field(), 'focus');
  fireEvent.press(screen.getByText('Dan Lee'));
  expect(onChange).toHaveBeenCalledTimes(1);
  fireEvent.press(screen.getByRole('button', { name: 'Remove Ann Lee' }));
  expect(onChange).toHaveBeenLastCalledWith([ben]);
});

test('says that there is nobody only once the search is answered', () => {
  const { store, actions } = draw();
  const none = () => screen.queryByText('No results found') !== null;
  fireEvent.changeText(field(), 'x');
  act(() => void store.dispatch(updateClientSearch('x')));
  expect([offered(), none()]).toEqual([0, false]);
  act(() => void store.dispatch(saveClients([], 0)));
  expect(none()).toBe(true);
  fireEvent.changeText(field(), '');
  expect([offered(), none(), actions.some(searchMoreClients.match)]).toEqual([3, false, false]);
});

test('a page of people who are not offered brings the next one', () => {
  const { store, actions } = draw();
  fireEvent.changeText(field(), 'a');
  act(() => void store.dispatch(updateClientSearch('a')));
  act(() => void store.dispatch(saveClients([ann], 2)));
  expect(actions.at(-1)).toEqual(searchMoreClients());
});

test('who goes elsewhere finds the names in one chip, and the list gone', () => {
  draw();
  fireEvent.changeText(field(), 'b');
  fireEvent(field(), 'blur');
  expect(screen.getByRole('button', { name: 'Ann Lee' })).toBeOnTheScreen();
  expect([screen.queryByText('Ben Lee'), screen.queryByLabelText('Search for client by name')]).toEqual([null, null]);
});
