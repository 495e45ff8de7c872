import { act, renderHook } from '@testing-library/react-native';
import { wsMessageEvents } from '@/live/events';
import { useTyping } from './useTyping';

const message = (messageID: number, id: number) => ({
  messageID,
  sender: { id, firstName: 'Maya', lastName: 'Okafor', type: 'trainer' as const },
});

test('tells who is typing until their message comes', async () => {
  const { result, rerender } = await renderHook(
    ({ newest }: { newest: ReturnType<typeof message> }) => useTyping(1, 201, newest),
    { initialProps: { newest: message(10, 7) } },
  );
  const type = (threadID: number, id: number) =>
    act(() => wsMessageEvents.emit('MSG_TYPING', { type: 'msg.typing', threadID, user: { id, firstName: 'Maya' } }));
  await type(2, 7);
  await type(1, 201);
  expect(result.current).toBe('');
  await type(1, 7);
  expect(result.current).toBe('Maya');
  await rerender({ newest: message(11, 201) });
  expect(result.current).toBe('Maya');
  await rerender({ newest: message(12, 7) });
  expect(result.current).toBe('');
  await type(1, 7);
  expect(result.current).toBe('Maya');
});
