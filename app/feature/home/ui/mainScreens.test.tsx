import { act, fireEvent, screen } from '@testing-library/react-native';
import { mainScreenNav } from '../../../navigation/tabs/actions';
import { renderWithStore } from '../../../testing/render';
import { clientAccount, trainerAccount, type StateParts } from '../../../testing/state';
import { fetchMessengerThreadsSave, openPmThread } from '../../messenger/actions';
import type { MessageThread } from '../../messenger/model';
import { toTabState } from '../tabsModel';
import Main from './Main';
import SessionMain from './SessionMain';
import TrainerMain from './TrainerMain';

// The bar fades in.
beforeEach(() => void jest.useFakeTimers());

const labels = () => screen.getAllByRole('tab').map((tab) => tab.props.accessibilityLabel as string);
const openTab = () => screen.getByRole('tab', { selected: true }).props.accessibilityLabel as string;

const thread = (threadID: number) => ({ threadID, lastSent: '2026-03-01 10:00:00' }) as unknown as MessageThread;
const threads = [thread(1), thread(2)];
const client = (parts: StateParts = {}): StateParts => ({ user: clientAccount, ...parts });

const props = { params: {}, routeKey: 'main' };
const savedTabs = (store: ReturnType<typeof renderWithStore>['store']) =>
  store.getState().mainScreenNav.client?.routes?.map(({ key }) => key);

test('a tab that is gone gives way to the first one, and is no longer among the saved ones', () => {
  const saved = toTabState(['Dash', 'Plans', 'Calendar', 'Messenger', 'More'], 3);
  const { store } = renderWithStore(<Main {...props} />, client({ mainScreenNav: { client: saved } }));
  expect(labels()).toEqual(['Dash', 'Program', 'Calendar', 'More']);
  expect(openTab()).toBe('Dash');
  expect(savedTabs(store)).toEqual(['Dash', 'Plans', 'Calendar', 'More']);
});

test('a second thread brings the messenger, while the open tab stays', () => {
  const { store, actions } = renderWithStore(<Main {...props} />, client());
  fireEvent.press(screen.getByRole('tab', { name: 'More' }));
  act(() => void store.dispatch(fetchMessengerThreadsSave({ threads, total: 2 }, false)));
  expect(labels()).toEqual(['Dash', 'Program', 'Calendar', 'Messenger', 'More']);
  expect(openTab()).toBe('More');
  // A notification can open it now.
  expect(savedTabs(store)).toContain('Messenger');
  expect(actions.filter(mainScreenNav.match)).toHaveLength(3);
});

test('a tab that is opened from elsewhere shows without being stored again', () => {
  const { store, actions } = renderWithStore(<Main {...props} />, client());
  act(() => void store.dispatch(mainScreenNav(toTabState(['Dash', 'Plans', 'Calendar', 'More'], 2), 'client')));
  expect(openTab()).toBe('Calendar');
  expect(screen.getByRole('heading', { name: 'Calendar' })).toBeOnTheScreen();
  expect(actions.filter(mainScreenNav.match)).toHaveLength(2);
});

test("a client's thread opens over the trainer's open tab", () => {
  const { actions } = renderWithStore(<SessionMain {...props} />, {
    user: trainerAccount,
    session: { userid: 21 },
    messenger: { totalUnreadCount: { unread: true, count: 4 } },
  });
  fireEvent.press(screen.getByRole('tab', { name: 'Calendar' }));
  fireEvent.press(screen.getByRole('tab', { name: 'Main PM' }));
  expect(actions.at(-1)).toEqual(openPmThread());
  expect(openTab()).toBe('Calendar');
  expect(labels()).toEqual(['Dash', 'Program', 'Calendar', 'Main PM', 'Profile']);
});

test('badges count unread messages only; appointments need their add-on', () => {
  renderWithStore(<TrainerMain {...props} />, {
    user: trainerAccount,
    messenger: { totalUnreadCount: { unread: false, count: 5 } },
    userGroups: { totalUnreadCount: { unread: true, count: 3 } },
  });
  expect(labels()).toEqual(['Overview, 3 unread', 'Clients', 'Messages', 'More']);
});
