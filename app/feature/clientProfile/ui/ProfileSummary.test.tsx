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
