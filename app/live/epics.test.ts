import { runEpics } from '@/testing/epics';
import { connectivityChange } from './connectivity/actions';
import { webSocketEpic } from './epics';

test('the connection follows the network', () => {
  const Ws = { close: jest.fn(), reconnect: jest.fn() };
  const { dispatch } = runEpics([webSocketEpic], { services: { Ws } });
  dispatch(connectivityChange(false));
  expect([Ws.close, Ws.reconnect].map(({ mock }) => mock.calls.length)).toEqual([1, 0]);
  dispatch(connectivityChange(true));
  expect([Ws.close, Ws.reconnect].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
});
