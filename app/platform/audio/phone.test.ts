import type * as Phone from './index';
import { playingVideos } from './playingVideos';

const mockSessions: boolean[] = [];
jest.mock('expo-audio', () => ({
  setAudioModeAsync: () => Promise.resolve(),
  setIsAudioActiveAsync: (isActive: boolean) => Promise.resolve(void mockSessions.push(isActive)),
}));

test('a video goes on when a sound beside it has ended', async () => {
  // Not the one that stands in for it in all other tests.
  const { audio } = jest.requireActual<typeof Phone>('./index.ts');
  const video = {};
  playingVideos.add(video);
  await audio.setSessionActive(false, false);
  expect(mockSessions).toEqual([]);
  playingVideos.delete(video);
  await audio.setSessionActive(false, false);
  expect(mockSessions).toEqual([false]);
});
