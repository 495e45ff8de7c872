import { legacy_createStore as createStore, type Store } from 'redux';
import { clearData } from '@/core/actions';
import { updateToken, userDocument } from '@/base/account/actions';
import { sockets, type ScriptedSocket } from '@/platform/socket/index.scripted';
import { buildRootReducer } from '@/root/slices';
import type { RootState } from '@/root/types';
import { clientAccount } from '@/testing/state';
import { liveAgain } from './actions';
import { wsMessageEvents } from './events';
import { createWebSocketClient } from './webSocket';

function start() {
  sockets.length = 0;
  const actions: unknown[] = [];
  const store = createStore(buildRootReducer()) as unknown as Store<RootState>;
  store.dispatch(userDocument(clientAccount));
  const client = createWebSocketClient();
  client.configureWebSocket({ ...store, dispatch: ((action: unknown) => actions.push(action)) as never });
  return { client, store, actions };
}
const newest = () => sockets.at(-1) as ScriptedSocket;
const tokenOf = ({ url }: ScriptedSocket) => new URL(url).searchParams.get('accessToken');

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('the address names the user and the device, and events reach the store', () => {
  const { client, actions } = start();
  client.connect();
  expect(newest().url).toBe('wss://api.quellorand.com/v03/WebSocket/GetConnection?accessToken=access-21&uuid=device-1');
  const heard = jest.fn();
  wsMessageEvents.on('MSG_TYPING', heard);
  newest().open();
  const typing = { type: 'msg.typing', threadID: 7, user: { id: 1, firstName: 'Tom' } };
  for (const frame of ['', 'no JSON', '7', 'null', '{"type":"text"}', '{"type":"not.new"}', JSON.stringify(typing)])
    newest().receive(frame);
  expect(actions).toEqual([{ type: 'WS_NEW_NOTIFICATION', payload: { type: 'not.new' } }]);
  expect(heard.mock.calls).toEqual([[typing]]);
});

test('empty frames keep an open connection alive, and only that', () => {
  const { client } = start();
  client.connect();
  client.send({ type: 'msg.typing' });
  newest().open();
  jest.advanceTimersByTime(60_000);
  client.send({ type: 'msg.typing', threadID: 7 });
  expect(newest().sent).toEqual(['', '', '{"type":"msg.typing","threadID":7}']);
  client.close();
  jest.advanceTimersByTime(60_000);
  expect(newest().sent).toHaveLength(3);
});

test('after an error it tries again every ten seconds, each time with the token of that moment', () => {
  const { client, store } = start();
  client.connect();
  newest().fail();
  jest.advanceTimersByTime(9_999);
  expect(sockets).toHaveLength(1);
  store.dispatch(updateToken({ access_token: 'renewed', refresh_token: 'r', token_type: 'bearer' }));
  jest.advanceTimersByTime(1);
  newest().fail();
  jest.advanceTimersByTime(10_000);
  newest().open();
  jest.advanceTimersByTime(60_000);
  expect(sockets.map(tokenOf)).toEqual(['access-21', 'renewed', 'renewed']);
});

test('an attempt that waits is given up when the connection is closed, or made otherwise', () => {
  const { client } = start();
  client.connect();
  newest().fail();
  client.connect();
  newest().open();
  jest.advanceTimersByTime(20_000);
  expect(sockets).toHaveLength(2);
  newest().fail();
  client.close();
  jest.advanceTimersByTime(20_000);
  expect(sockets).toHaveLength(2);
});

test('connecting again replaces the connection, and the old one is heard no more', () => {
  const { client, actions } = start();
  client.connect();
  const old = newest();
  old.open();
  client.connect();
  old.receive('{"type":"not.new"}');
  old.fail();
  jest.advanceTimersByTime(20_000);
  expect(actions).toEqual([]);
  expect(sockets).toHaveLength(2);
});

test('reconnecting waits until the old connection has ended', () => {
  const { client } = start();
  client.check();
  client.reconnect();
  jest.advanceTimersByTime(20_000);
  expect(sockets).toHaveLength(0);

  client.connect();
  newest().open();
  client.check();
  client.reconnect();
  jest.advanceTimersByTime(4_000);
  expect(sockets).toHaveLength(1);
  newest().closed();
  jest.advanceTimersByTime(2_000);
  expect(sockets).toHaveLength(2);
  newest().closed();
  client.check();
  expect(sockets).toHaveLength(3);
});

test('a connection that was lost tells when it stands again', () => {
  const { client, actions } = start();
  client.connect();
  newest().open();
  expect(actions).toEqual([]);
  newest().fail();
  jest.advanceTimersByTime(10_000);
  newest().open();
  expect(actions).toEqual([liveAgain()]);
  newest().closed();
  client.reconnect();
  newest().open();
  expect(actions).toEqual([liveAgain(), liveAgain()]);
});

test('nobody signed in, no connection', () => {
  const { client, store } = start();
  client.connect();
  client.close();
  newest().closed();
  store.dispatch(clearData());
  client.reconnect();
  client.connect();
  jest.advanceTimersByTime(20_000);
  expect(sockets).toHaveLength(1);
});
