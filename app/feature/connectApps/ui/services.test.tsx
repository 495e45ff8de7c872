import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { nokiaHealthMateUrls } from '@/api/serverConfig';
import { shown } from '@/platform/webPage/index.scripted';
import { renderWithStore } from '@/testing/render';
import { clientAccount } from '@/testing/state';
import { ScreenContext } from '@/ui/components/screenContext';
import { ConnectedDeviceSync } from './ConnectedDeviceSync';
import WebViewAuth from './WebViewAuth';

beforeEach(() => void jest.useFakeTimers({ now: new Date('2024-05-15T12:00:00Z') }));
afterEach(() => jest.useRealTimers());

const wait = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));
const isResting = () => screen.queryByText('Syncing in background...') !== null;

function draw(lastSyncedAt = '') {
  const calls = { sync: jest.fn(), getLastSyncedDate: jest.fn(), onDisconnect: jest.fn() };
  const row = (time: string) => <ConnectedDeviceSync {...calls} lastSyncedAt={time} />;
  const { rerender, unmount } = render(row(lastSyncedAt));
  return { ...calls, unmount, hear: (time: string) => rerender(row(time)) };
}

test('after a press the sync rests for a minute, or for what the service says is left of it', () => {
  const { sync, hear } = draw();
  fireEvent.press(screen.getByText('Sync Now'));
  fireEvent.press(screen.getByText('Syncing in background...'));
  expect(sync).toHaveBeenCalledTimes(1);
  wait(59);
  expect(isResting()).toBe(true);
  wait(2);
  expect(isResting()).toBe(false);
  fireEvent.press(screen.getByText('Sync Now'));
  hear('2024-05-15 12:00:31');
  wait(28);
  expect(isResting()).toBe(true);
  wait(3);
  expect(isResting()).toBe(false);
});

test.each([
  ['2024-05-15 11:59:40', true, 'Last synced: 15 May 2024 7:59 am'],
  ['2024-05-15 11:58:00', false, 'Last synced: 15 May 2024 7:58 am'],
  ['2024-05-15 12:30:00', false, 'Last synced: 15 May 2024 8:30 am'],
  ['soon', false, null],
])('reopened after a sync at %s', (time, rests, text) => {
  draw(time);
  expect(isResting()).toBe(rests);
  expect(screen.queryByText(/^Last synced/)?.props.children ?? null).toBe(text);
});

test('of quick taps on Disconnect the first and the last count', () => {
  const { onDisconnect } = draw();
  const link = screen.getByText('Disconnect');
  fireEvent.press(link);
  expect(onDisconnect).toHaveBeenCalledTimes(1);
  wait(0.3);
  fireEvent.press(link);
  wait(0.4);
  expect(onDisconnect).toHaveBeenCalledTimes(1);
  wait(0.2);
  expect(onDisconnect).toHaveBeenCalledTimes(2);
});

const LINK = 'https://api.quellorand.com/v01/withingsLink.ashx';
const drawLink = (isCovered: boolean) =>
  renderWithStore(
    <ScreenContext value={{ key: 'WebViewAuth', isCovered }}>
      <WebViewAuth
        params={{ uri: LINK, urls: nokiaHealthMateUrls, connectedType: 'withingsConnected' }}
        routeKey="WebViewAuth"
      />
    </ScreenContext>,
    { user: clientAccount },
  );
const visit = (address: string) => act(() => shown.page?.onNavigate?.(address));

test('a page that links an account closes once, at its first end', () => {
  const { actions } = drawLink(false);
  visit(`${LINK}?user=21&answer=yes`);
  expect(actions).toEqual([]);
  visit('https://api.quellorand.com/v01/qdzti_withingssuccess');
  visit('quellorand://');
  fireEvent.press(screen.getByRole('button', { name: 'Back' }));
  expect(actions.map(({ type }) => type)).toEqual(['UPDATE_CONNECTED_DEVICES']);
});

test('it closes nothing that was opened over it', () => {
  const { actions } = drawLink(true);
  visit('quellorand://');
  expect(actions).toEqual([]);
});
