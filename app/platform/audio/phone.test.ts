import type * as Phone from './index';
import { playing } from './playing';

const mockSessions: boolean[] = [];
const mockModes: unknown[] = [];
let mockEnd = (_status: { didJustFinish: boolean }): void => undefined;
jest.mock('expo-audio', () => ({
  createAudioPlayer: () => ({
    addListener: (_event: string, listener: typeof mockEnd) => {
      mockEnd = listener;
    },
    seekTo: () => Promise.resolve(),
    play: () => undefined,
  }),
  setAudioModeAsync: (mode: unknown) => Promise.resolve(void mockModes.push(mode)),
  setIsAudioActiveAsync: (isActive: boolean) => Promise.resolve(void mockSessions.push(isActive)),
}));

// Not the one that stands in for it in all other tests.
const { audio } = jest.requireActual<typeof Phone>('./index.ts');

test('a video goes on when a sound beside it has ended', async () => {
  const video = {};
  playing.add(video);
  await expect(audio.setSessionActive(false, false)).rejects.toThrow('heard');
  expect(mockSessions).toEqual([]);
  playing.delete(video);
  await audio.setSessionActive(false, false);
  expect(mockSessions).toEqual([false]);
});

test('a sound goes on when one just before it has ended', async () => {
  mockSessions.length = 0;
  audio.load(1).play(() => undefined);
  await new Promise(setImmediate);
  await expect(audio.setSessionActive(false, false)).rejects.toThrow('heard');
  mockEnd({ didJustFinish: true });
  await audio.setSessionActive(false, false);
  expect(mockSessions).toEqual([false]);
});

test('after a video, too, a message leaves the music of another app and a silent phone alone', async () => {
  await audio.setSessionActive(true, true);
  await audio.setSessionActive(false, false);
  expect(mockModes.at(-1)).toEqual({ playsInSilentMode: false, interruptionMode: 'mixWithOthers' });
});
