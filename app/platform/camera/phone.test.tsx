import { act, render } from '@testing-library/react-native';
import { createRef, type RefObject } from 'react';
import type * as Phone from './index';
import type { CameraHandle } from './types';

const mockLens = { tellReady: () => {}, takePictureAsync: jest.fn(() => Promise.reject(new Error('No picture'))) };
jest.mock('expo-camera', () => ({
  CameraView({ onCameraReady, ref }: { onCameraReady: () => void; ref: RefObject<object> }) {
    mockLens.tellReady = onCameraReady;
    ref.current = mockLens;
    return null;
  },
}));
jest.mock('expo-device', () => ({ isDevice: true }));
jest.mock('expo-file-system', () => ({}));
jest.mock('expo-image-manipulator', () => ({}));

test('a camera is asked for a picture only once it is open', async () => {
  // Not the one that stands in for it in all other tests.
  const { Camera } = jest.requireActual<typeof Phone>('./index.tsx');
  const camera = createRef<CameraHandle>();
  render(<Camera ref={camera} mode="photo" isFront flash="off" />);
  const picture = camera.current?.takePicture(1200);
  await act(() => Promise.resolve());
  expect(mockLens.takePictureAsync).not.toHaveBeenCalled();
  mockLens.tellReady();
  await expect(picture).rejects.toThrow('No picture');
});
