import { act, render, screen } from '@testing-library/react-native';
import { started } from '@/platform/transfer/index.scripted';
import { CachedImage } from './CachedImage';

const onError = jest.fn();
const fallback = { uri: 'fallback' };
const image = (uri?: string, headers?: Record<string, string>) => (
  <CachedImage testID="image" source={uri ? { uri, headers } : null} defaultSource={fallback} onError={onError} />
);
const settle = () => act(() => new Promise(setImmediate));
const address = (name: string) => `https://files.example/${name}`;
const answer = async (name: string, status: number) => {
  started.find(({ url }) => url === address(name))?.answer(status);
  await settle();
};
const shown = () => screen.queryByTestId('image')?.props.source.uri;
const stored = (name: string) => `file:///cache/photos/photos/https-files-example-${name}.jpg`;

test('shows the picture that was asked for last, and none without an address', async () => {
  render(image(address('a')));
  await settle();
  expect(shown()).toBeUndefined();
  screen.rerender(image(address('b')));
  await settle();
  await answer('b', 200);
  await answer('a', 200);
  expect(shown()).toBe(stored('b'));
  screen.rerender(image(address('b'), { Authorization: 'new' }));
  screen.rerender(image(address('a')));
  expect(shown()).toBe(stored('a'));
  expect(started).toHaveLength(2);
  screen.rerender(image());
  expect(shown()).toBe('fallback');
});

test('a picture that cannot be had leaves the one before it', async () => {
  render(image(address('missing')));
  await settle();
  await answer('missing', 404);
  expect(onError).toHaveBeenCalledTimes(1);
  expect(shown()).toBe('fallback');
  screen.rerender(image(address('a')));
  screen.rerender(image(address('gone')));
  await settle();
  await answer('gone', 404);
  expect(shown()).toBe(stored('a'));
});

test('a picture that did not come is tried again, and told of once', async () => {
  jest.useFakeTimers({ doNotFake: ['setImmediate'] });
  onError.mockClear();
  render(image(address('late')));
  await settle();
  const tries = () => started.filter(({ url }) => url === address('late'));
  for (const pause of [2000, 4000]) {
    tries().at(-1)?.fail(new Error('offline'));
    await settle();
    await act(() => jest.advanceTimersByTimeAsync(pause));
  }
  tries().at(-1)?.answer(200);
  await settle();
  expect([tries().length, shown(), onError.mock.calls.length]).toEqual([3, stored('late'), 1]);
  jest.useRealTimers();
});
