import { act, render } from '@testing-library/react-native';
import { setAppState } from '../appState/index.scripted';
import type * as Phone from './index';

const mockPlayer = { isPlaying: false, play: () => void (mockPlayer.isPlaying = true), pause: () => undefined };
jest.mock('expo', () => ({ useEventListener: () => undefined }));
jest.mock('expo-video', () => ({ useVideoPlayer: () => mockPlayer, VideoView: () => null }));

test('a video that the phone stopped with the app goes on when the app is back', () => {
  // Not the one that stands in for it in all other tests.
  const { Video } = jest.requireActual<typeof Phone>('./index.tsx');
  const { rerender } = render(<Video uri="squat.mp4" paused={false} />);
  const leaveAndReturn = () =>
    act(() => {
      setAppState('background');
      mockPlayer.isPlaying = false;
      setAppState('active');
    });
  leaveAndReturn();
  expect(mockPlayer.isPlaying).toBe(true);
  rerender(<Video uri="squat.mp4" paused />);
  leaveAndReturn();
  expect(mockPlayer.isPlaying).toBe(false);
});
