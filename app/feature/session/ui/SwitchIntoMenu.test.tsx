import { act, fireEvent, screen } from '@testing-library/react-native';
import { closeSession, openSession } from '@/base/session/actions';
import { HIDE_SWITCH_MENU, navbarEvents, SHOW_SWITCH_MENU } from '@/navigation/bar/navbarEvents';
import { renderWithStore } from '@/testing/render';
import { trainerAccount } from '@/testing/state';
import SwitchIntoMenu from './SwitchIntoMenu';

const ANN = 21;
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
beforeEach(() => void jest.useFakeTimers());
afterEach(() => navbarEvents.removeAll());

function open(userid: number | null) {
  const heard: string[] = [];
  navbarEvents.on(SHOW_SWITCH_MENU, () => heard.push('app moves'));
  navbarEvents.on(HIDE_SWITCH_MENU, () => heard.push('bar shows'));
  const { actions } = renderWithStore(<SwitchIntoMenu />, {
    user: trainerAccount,
    session: { userid, cachedUserId: ANN },
    userProfile: { [trainerAccount.userid]: { firstName: 'Maya' }, [ANN]: { firstName: 'Ann' } },
  });
  expect(screen.queryByRole('button')).toBeNull();
  act(() => navbarEvents.showSwitchIntoMenu());
  wait(300);
  return { actions, heard };
}

test.each([
  ['to the own account', ANN, /^Trainer/, [closeSession(ANN)]],
  ['to the last client', null, /^Client/, [openSession(ANN, 'switchInto')]],
  ['nowhere from the open account', ANN, /^Client/, []],
  ['nowhere beside the menu', ANN, 'Close', []],
  ['home, and the client is forgotten', null, /^Forget Ann/, [closeSession()]],
])('leads %s once it is out of sight', (_name, userid, name, expected) => {
  const { actions, heard } = open(userid);
  fireEvent.press(screen.getByLabelText(name));
  wait(299);
  expect(actions).toEqual([]);
  wait(400);
  expect(actions).toEqual(expected);
  expect(heard).toEqual(['app moves', 'app moves', 'bar shows']);
  expect(screen.queryByRole('button')).toBeNull();
});

test('a touch that came before the menu opens it', () => {
  navbarEvents.showSwitchIntoMenu();
  renderWithStore(<SwitchIntoMenu />, { user: trainerAccount, session: { userid: ANN, cachedUserId: ANN } });
  wait(300);
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  wait(300);
  expect(screen.queryByRole('button')).toBeNull();
});

test('the app moves back when another screen takes the place of the menu', () => {
  const { heard } = open(ANN);
  screen.unmount();
  expect(heard).toEqual(['app moves', 'app moves', 'bar shows']);
});
