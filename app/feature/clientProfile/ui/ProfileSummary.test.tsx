import { screen } from '@testing-library/react-native';
import { renderWithStore } from '@/testing/render';
import { trainerAccount } from '@/testing/state';
import { ProfileSummary } from './ProfileSummary';

test('until a profile is there, only what the list knows of the client shows', () => {
  renderWithStore(<ProfileSummary id={30} mode="POP_UP" />, {
    user: trainerAccount,
    ownClients: { list: [{ id: 30, firstName: 'Ann', lastName: 'Berg' }] },
  });
  expect(screen.getByText('Ann Berg')).toBeTruthy();
  expect(screen.queryByText(/No |Not yet/)).toBeNull();
});

test('a client whose numbers are not filled in cannot be called', () => {
  const profile = { status: 'active', firstName: 'Ann', phone: null, skypeID: null };
  renderWithStore(<ProfileSummary id={30} mode="POP_UP" />, { user: trainerAccount, userProfile: { 30: profile } });
  for (const name of ['Call', 'Skype']) expect(screen.getByRole('button', { name })).toBeDisabled();
});
