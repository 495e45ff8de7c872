import { act, fireEvent, screen } from '@testing-library/react-native';
import { menuOpen } from '@/feature/calendar/actions';
import { toTabState } from '@/feature/home/tabsModel';
import { renderWithStore } from '@/testing/render';
import { clientAccount } from '@/testing/state';
import { openPmThreadById } from '../../actions';
import { HideTalkingHead } from '@/base/talkingHead/TalkingHeadHold';
import TalkingHead from './TalkingHead';

// It glides to its place.
beforeEach(() => void jest.useFakeTimers());

const TRAINER = 7;

const draw = (holds: string[] = [], openTab = 0, writer = TRAINER) =>
  renderWithStore(
    <>
      <TalkingHead />
      {holds.map((name) => (
        <HideTalkingHead key={name} />
      ))}
    </>,
    {
      user: clientAccount,
      userProfile: { [clientAccount.userid]: { id: clientAccount.userid, trainerID: TRAINER } },
      nav: { index: 0, routes: [{ key: 'Main', routeName: 'Main' }] },
      mainScreenNav: { client: toTabState(['Dash', 'Messenger'], openTab) },
      messenger: {
        pmThread: {
          threadID: 3,
          ccUsers: [{ id: writer, firstName: 'Tom', lastName: 'Reed', type: 'trainer' }],
          unread: true,
          totalUnreadMessages: 120,
        },
      },
    },
  );
const head = () => screen.queryByRole('button', { name: 'Your trainer, 120 unread' });

test('leads to the private thread with the trainer, and says how much is unread', () => {
  const { store, actions } = draw();
  expect(screen.getByText('99+')).toBeOnTheScreen();
  fireEvent(screen.getByRole('button'), 'layout', { nativeEvent: { layout: { height: 64 } } });
  expect(store.getState().talkingHeadVisibility.position).toBe(64);
  fireEvent.press(screen.getByRole('button'));
  expect(actions.at(-1)).toEqual(openPmThreadById(TRAINER));
});

test('does not count what a former trainer wrote', () => {
  draw([], 0, 8);
  expect(screen.getByRole('button', { name: 'Your trainer' })).toBeOnTheScreen();
});

test('gives way to the add menu, to the messenger and to every screen that holds it back', () => {
  const { store } = draw();
  act(() => void store.dispatch(menuOpen()));
  expect(head()).toBeNull();
  screen.unmount();
  draw([], 1);
  expect(head()).toBeNull();
  screen.unmount();
  draw(['one', 'two']);
  expect(head()).toBeNull();
});
