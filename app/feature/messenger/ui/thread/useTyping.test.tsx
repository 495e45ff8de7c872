import { act, renderHook } from '@testing-library/react-native';
import { wsMessageEvents } from '@/live/events';
import { useTyping } from './useTyping';

const message = (messageID: number, id: number) => ({
  messageID,
  sender: { id, firstName: 'Maya', lastName: 'Okafor', type: 'trainer' as const },
});

test('tells who is typing until their message comes', () => {
  const { result, rerender } = renderHook(
    ({ newest }: { newest: ReturnType<typeof message> }) => useTyping(1, 201, newest),
    { initialProps: { newest: message(10, 7) } },
  );
  const type = (threadID: number, id: number) =>
    act(() => wsMessageEvents.emit('MSG_TYPING', { type: 'msg.typing', threadID, user: { id, firstName: 'Maya' } }));
  type(2, 7);
  type(1, 201);
  expect(result.current).toBe('');
  type(1, 7);
  expect(result.current).toBe('Maya');
  rerender({ newest: message(11, 201) });
  expect(result.current).toBe('Maya');
  rerender({ newest: message(12, 7) });
  expect(result.current).toBe('');
  type(1, 7);
  expect(result.current).toBe('Maya');
});
