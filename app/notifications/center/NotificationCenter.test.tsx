import { act, fireEvent, screen } from '@testing-library/react-native';
import { FlatList } from 'react-native';
import type { NotificationItem } from '@/api/userNotification';
import { showBusy } from '@/base/busy/actions';
import { renderWithStore } from '@/testing/render';
import { extendNotificationCenter } from './actions';
import { MARKING } from './model';
import NotificationCenter from './NotificationCenter';

const item: NotificationItem = {
  id: 1,
  date: '2026-03-01 10:00:00',
  title: '',
  message: 'Hi',
  status: 'unread',
  data: {},
};

beforeEach(() => jest.useFakeTimers());

test('an end that is reached while a mark is on its way still brings the next page', () => {
  const { store, actions } = renderWithStore(<NotificationCenter />, {
    notificationCenterReducer: { unreadNotifications: [item], unreadNotificationsTotal: 30 },
  });
  const pages = () => actions.filter(extendNotificationCenter.match).length;
  const mark = (isBusy: boolean) => act(() => void store.dispatch(showBusy(MARKING, 1, isBusy)));
  mark(true);
  fireEvent(screen.UNSAFE_getByType(FlatList), 'endReached');
  expect(pages()).toBe(0);
  mark(false);
  expect(pages()).toBe(1);
});
