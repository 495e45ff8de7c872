import { act, renderHook } from '@testing-library/react-native';
import { usePlayer } from './usePlayer';

test('each video gets its order as soon as its own page is ready', () => {
  const command = jest.fn();
  const { result, rerender } = renderHook((videoId: string) => usePlayer({ videoId, paused: false }, command), {
    initialProps: 'first',
  });
  expect(command).not.toHaveBeenCalled();
  act(() => result.current('ready'));
  expect(command.mock.calls).toEqual([['play']]);
  rerender('second');
  expect(command).toHaveBeenCalledTimes(1);
  act(() => result.current('ready'));
  expect(command.mock.calls).toEqual([['play'], ['play']]);
});
