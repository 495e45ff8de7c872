import { act, fireEvent, screen } from '@testing-library/react-native';
import { noOp } from '@/core/actions';
import { heard } from '@/platform/audio/index.scripted';
import { renderWithStore } from '@/testing/render';
import { NotificationPopup } from './NotificationPopup';
import { prepMessage, showPopup } from './showPopup';

jest.useFakeTimers();
beforeEach(() => heard.sounds.splice(0));

const later = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));

test('texts end with dots only when something is cut', () => {
  const text = 'x'.repeat(41);
  expect([prepMessage(text.slice(1)), prepMessage(text), prepMessage('12345', 3)]).toEqual([
    text.slice(1),
    `${text.slice(1)}...`,
    '123...',
  ]);
});

test('each banner stays its full time, also one that takes the place of another', () => {
  renderWithStore(<NotificationPopup />);
  act(() => showPopup({ title: 'First' }));
  later(3);
  act(() => showPopup({ title: 'Second' }));
  expect(screen.queryByText('First')).toBeNull();
  later(3.9);
  expect(screen.getByText('Second')).toBeTruthy();
  later(1);
  expect(screen.queryByText('Second')).toBeNull();
  expect(heard.sounds).toEqual(['play', 'play']);
});

test('a press does what the banner is for, and makes room for the next', () => {
  const { actions } = renderWithStore(<NotificationPopup />);
  act(() => showPopup({ title: 'First', action: noOp() }));
  later(3);
  fireEvent.press(screen.getByText('First'));
  expect(actions).toEqual([noOp()]);
  act(() => showPopup({ title: 'Second' }));
  later(3.9);
  expect(screen.getByText('Second')).toBeTruthy();
});

test('no sound during a video call', () => {
  renderWithStore(<NotificationPopup />, { nav: { index: 0, routes: [{ key: 'VideoCall', routeName: 'VideoCall' }] } });
  act(() => showPopup({ title: 'Hello' }));
  expect(screen.getByText('Hello')).toBeTruthy();
  expect(heard.sounds).toEqual([]);
});
