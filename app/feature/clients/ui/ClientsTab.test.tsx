import { act, fireEvent, screen } from '@testing-library/react-native';
import { FlatList } from 'react-native';
import { saveClientsList } from '@/base/account/actions';
import { renderWithStore } from '@/testing/render';
import { trainerAccount } from '@/testing/state';
import { refreshClientList } from '../actions';
import { toggleOnSearch } from '../listActions';
import ClientsTab from './ClientsTab';

test('clients who could not be loaded can be asked for again; only an answer says that there are none', () => {
  const { store, actions } = renderWithStore(<ClientsTab />, { user: trainerAccount });
  expect(screen.queryByText('No results found')).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: /retry/i }));
  expect(actions).toContainEqual(refreshClientList());
  act(() => void store.dispatch(saveClientsList([])));
  screen.getByText('No results found');
});

test('the own clients begin at their top when they take the place of others', () => {
  const scroll = jest.spyOn(FlatList.prototype, 'scrollToOffset');
  const { store } = renderWithStore(<ClientsTab />, { user: trainerAccount, clientList: { onSearch: true } });
  scroll.mockClear();
  act(() => void store.dispatch(toggleOnSearch(false)));
  expect(scroll).toHaveBeenCalledWith({ offset: 0, animated: false });
});
