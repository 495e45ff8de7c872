import type * as Phone from './index';

const mockNotYetKnown = { type: 'unknown', isConnected: false };
jest.mock('@react-native-community/netinfo', () => ({
  fetch: () => Promise.resolve(mockNotYetKnown),
  addEventListener: (listener: (state: object) => void) => listener(mockNotYetKnown),
}));

test('a phone that has only just started, and does not know its network yet, counts as online', async () => {
  // Not the one that stands in for it in all other tests.
  const { connectivity } = jest.requireActual<typeof Phone>('./index.ts');
  const heard: boolean[] = [];
  connectivity.onOnlineChange((isOnline) => heard.push(isOnline));
  expect([...heard, await connectivity.isOnline()]).toEqual([true, true]);
});
