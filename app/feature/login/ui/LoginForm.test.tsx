import { act, fireEvent, screen } from '@testing-library/react-native';
import { renderWithStore } from '@/testing/render';
import { loginUser, resetPassword, updateGroups } from '../actions';
import ForgotPassword from './ForgotPassword';
import { LoginBody } from './LoginBody';

const gym = { id: 5, name: 'Gym', url: '' };
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);

test('a password manager may fill both fields at once', () => {
  const { actions } = renderWithStore(<LoginBody />);
  act(() => {
    type('Email', 'ann@example.com');
    type('Password', 'training');
  });
  fireEvent.press(screen.getByRole('button', { name: 'SIGN IN' }));
  expect(actions.at(-1)).toEqual(loginUser({ email: 'ann@example.com', password: 'training', groupId: null }));
});

test('a password is reset without the business of an e-mail that was typed before', () => {
  const { actions, store } = renderWithStore(<ForgotPassword />, { login: { groups: [gym] } });
  const field = 'Enter your email address';
  const reset = () => fireEvent.press(screen.getByRole('button', { name: 'FIND MY ACCOUNT' }));
  type(field, 'ann@example.com');
  reset();
  expect(actions.at(-1)).toEqual(resetPassword('ann@example.com', null));
  act(() => void store.dispatch(updateGroups([gym])));
  reset();
  expect(actions.at(-1)).toEqual(resetPassword('ann@example.com', 5));
  type(field, 'bo@example.com');
  reset();
  expect(actions.at(-1)).toEqual(resetPassword('bo@example.com', null));
});
