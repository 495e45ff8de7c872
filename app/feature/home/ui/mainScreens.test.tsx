import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import type { Action } from '@/base/effects/epic';
import { clearHistoryRoute, navigateBack, navigateTo, replaceTo, transitionEnded } from '@/navigation/actions';
import { navMiddleware } from '@/navigation/focusEvents';
import { Screen } from '@/navigation/Screen';
import { mainScreenNav } from '@/navigation/tabs/actions';
import { renderWithStore } from '@/testing/render';
import { clientAccount, trainerAccount, type StateParts } from '@/testing/state';
import { useAppSelector } from '@/ui/store';
import { fetchMessengerThreadsSave, openPmThread } from '@/feature/messenger/actions';
import type { MessageThread } from '@/feature/messenger/model';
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

/** The code of a tab's page comes a little later. */
async function draw(element: ReactElement, state: StateParts) {
  const drawn = renderWithStore(element, state);
  await act(async () => {});
  return drawn;
}

const savedTabs = (store: ReturnType<typeof renderWithStore>['store']) =>
  store.getState().mainScreenNav.client?.routes?.map(({ key }) => key);

test('a tab that is gone gives way to the first one, and is no longer among the saved ones', async () => {
  const saved = toTabState(['Dash', 'Plans', 'Calendar', 'Messenger', 'More'], 3);
  const { store } = await draw(<Main {...props} />, client({ mainScreenNav: { client: saved } }));
  expect(labels()).toEqual(['Dash', 'Program', 'Calendar', 'More']);
  expect(openTab()).toBe('Dash');
  expect(savedTabs(store)).toEqual(['Dash', 'Plans', 'Calendar', 'More']);
});

test('a second thread brings the messenger, while the open tab stays', async () => {
  const { store, actions } = await draw(<Main {...props} />, client());
  await act(async () => fireEvent.press(screen.getByRole('tab', { name: 'More' })));
  act(() => void store.dispatch(fetchMessengerThreadsSave({ threads, total: 2 }, false)));
  expect(labels()).toEqual(['Dash', 'Program', 'Calendar', 'Messenger', 'More']);
  expect(openTab()).toBe('More');
  // A notification can open it now.
  expect(savedTabs(store)).toContain('Messenger');
  expect(actions.filter(mainScreenNav.match)).toHaveLength(3);
});

test('a tab that is opened from elsewhere shows without being stored again', async () => {
  const { store, actions } = await draw(<Main {...props} />, client());
  const tabs = toTabState(['Dash', 'Plans', 'Calendar', 'More'], 2);
  await act(async () => void store.dispatch(mainScreenNav(tabs, 'client')));
  expect(openTab()).toBe('Calendar');
  expect(screen.getByRole('heading', { name: 'Calendar' })).toBeOnTheScreen();
  expect(actions.filter(mainScreenNav.match)).toHaveLength(2);
});

test("a client's thread opens over the trainer's open tab", async () => {
  const { actions } = await draw(<SessionMain {...props} />, {
    user: trainerAccount,
    session: { userid: 21 },
    messenger: { totalUnreadCount: { unread: true, count: 4 } },
  });
  await act(async () => fireEvent.press(screen.getByRole('tab', { name: 'Calendar' })));
  fireEvent.press(screen.getByRole('tab', { name: 'Main PM' }));
  expect(actions.at(-1)).toEqual(openPmThread());
  expect(openTab()).toBe('Calendar');
  expect(labels()).toEqual(['Dash', 'Program', 'Calendar', 'Main PM', 'Profile']);
});

test('badges count unread messages only; appointments need their add-on', async () => {
  await draw(<TrainerMain {...props} />, {
    user: trainerAccount,
    messenger: { totalUnreadCount: { unread: false, count: 5 } },
    userGroups: { totalUnreadCount: { unread: true, count: 3 } },
  });
  expect(labels()).toEqual(['Overview, 3 unread', 'Clients', 'Messages', 'More']);
});

test('nobody gets back to what led to the main screen', async () => {
  const Top = () => {
    const route = useAppSelector(({ nav }) => nav.routes[nav.index]);
    return route?.routeName === 'Main' ? <Screen route={route} /> : null;
  };
  const { store, actions } = await draw(<Top />, client());
  const dispatch = navMiddleware(store)((action) => store.dispatch(action as Action));
  const show = (action: Action) => act(async () => void dispatch(action));
  const flags = { clearRoutesAfterNavigation: true, replaceToAfter: true, transition: { type: 'fade' } } as const;
  await show(navigateTo('Main', { title: 'Harbour Gym', ...flags }));
  await show(transitionEnded());
  const { routes } = store.getState().nav;
  expect(routes).toEqual([{ routeName: 'Main', key: 'Main', params: { title: 'Harbour Gym' }, opening: 2 }]);
  await show(navigateTo('LoginSequence'));
  await show(navigateBack());
  await show(transitionEnded());
  expect(actions.filter((action) => clearHistoryRoute.match(action) || replaceTo.match(action))).toHaveLength(2);
});
