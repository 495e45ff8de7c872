import { playing } from '@/platform/audio/playing';
import { audioSession } from './audioSession';

const mockSessions: boolean[] = [];
jest.mock('expo-audio', () => ({
  setAudioModeAsync: () => Promise.resolve(),
  setIsAudioActiveAsync: (isActive: boolean) => Promise.resolve(void mockSessions.push(isActive)),
}));
jest.mock('@/platform/audio', () => jest.requireActual('@/platform/audio/index.ts'));

test('other apps are heard again once the last of two videos has ended', async () => {
  jest.useFakeTimers();
  const [first, second] = [{}, {}];
  playing.add(first).add(second);
  audioSession.setActive(true, true);
  await jest.advanceTimersByTimeAsync(1000);
  for (const video of [first, second]) {
    playing.delete(video);
    audioSession.setActive(false);
    await jest.advanceTimersByTimeAsync(1000);
  }
  expect(mockSessions).toEqual([true, false]);
});
