import { act, fireEvent, screen } from '@testing-library/react-native';
import { storeGroupNotification } from '@/feature/profile/actions';
import { renderWithStore } from '@/testing/render';
import { ScreenContext } from '@/ui/components/screenContext';
import { getGroupNotification, setGroupNotification } from '../../actions';
import GroupNotificationSettings from './GroupNotificationSettings';

test('a group that was opened above the settings of another one does not take their place', () => {
  const { store, actions } = renderWithStore(
    <ScreenContext value={{ key: 'settings', clientID: 1, isCovered: false }}>
      <GroupNotificationSettings routeKey="settings" params={{ threadID: 7 }} />
    </ScreenContext>,
    {
      nav: { index: 0, routes: [{ key: 'settings', routeName: 'GroupNotificationSettings' }] },
      userProfile: { groupNotification: { threadId: 7, notification: 'all' } },
    },
  );
  act(() => void store.dispatch(storeGroupNotification({ groupNotification: { threadId: 8, notification: 'all' } })));
  expect(actions).toContainEqual(getGroupNotification({ threadId: 7 }));
  fireEvent.press(screen.getByRole('checkbox', { name: 'None' }));
  expect(actions.at(-1)).toEqual(setGroupNotification({ threadId: 7, notification: 'none' }));
});
