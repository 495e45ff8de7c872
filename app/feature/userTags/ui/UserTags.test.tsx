import { act, fireEvent, screen } from '@testing-library/react-native';
import { userProfileAssign } from '@/feature/profile/actions';
import { renderWithStore } from '@/testing/render';
import { trainerAccount } from '@/testing/state';
import UserTags from './UserTags';

test('tags that arrive while the page is open stay beside those that are chosen', () => {
  const id = 21;
  const { store, actions } = renderWithStore(<UserTags params={{ id }} routeKey="UserTags" />, {
    user: trainerAccount,
    userProfile: { [id]: { tags: { user: ['Power'] } } },
    userTag: { data: [{ id: 1, name: 'Strength', type: 'level' }] },
  });
  const saved = () => actions.filter(({ type }) => type === 'USER_SET_USER_TAG').map((action) => action.payload);

  act(() => void store.dispatch(userProfileAssign(id, { tags: { user: ['Power', 'Beginner'] } })));
  fireEvent.press(screen.getByLabelText('Back'));
  expect(saved()).toEqual([]);

  fireEvent.press(screen.getByText('Strength'));
  act(() => void store.dispatch(userProfileAssign(id, { tags: { user: ['Power', 'Beginner', 'Stability'] } })));
  fireEvent.press(screen.getByLabelText('Back'));
  expect(saved()).toEqual([{ id, userTags: ['Power', 'Beginner', 'Stability', 'Strength'] }]);
});
