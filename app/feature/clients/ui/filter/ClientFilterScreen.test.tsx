import { act, screen } from '@testing-library/react-native';
import { getUserProfiles, userProfilesUpdate } from '@/feature/profile/actions';
import { renderWithStore } from '@/testing/render';
import { trainerAccount } from '@/testing/state';
import ClientFilterScreen from './ClientFilterScreen';

test('a trainer who stands on no loaded page of the list is named all the same', () => {
  const { store, actions } = renderWithStore(<ClientFilterScreen />, {
    user: trainerAccount,
    clientList: { filter: { trainer: 99 } },
  });
  expect(actions).toContainEqual(getUserProfiles([99]));
  act(() => void store.dispatch(userProfilesUpdate({ 99: { firstName: 'Rhys', lastName: 'Morgan' } })));
  screen.getByText('Rhys Morgan');
});
