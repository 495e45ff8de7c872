import { act, fireEvent, screen } from '@testing-library/react-native';
import { StyleSheet, type ViewStyle } from 'react-native';
import { pressBack } from '@/platform/backButton/index.scripted';
import { lens } from '@/platform/camera/index.scripted';
import { locks } from '@/platform/orientation/index.scripted';
import { screen as phone } from '@/platform/video/index.scripted';
import { videoFiles, workshop } from '@/platform/videoFile/index.scripted';
import { renderOnPhone } from '@/testing/render';
import { DoubleTapCover } from '../DoubleTapGuard';
import { CameraCapture } from './CameraCapture';

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const offers = (name: string) => screen.queryByRole('button', { name }) !== null;
const settle = () => act(() => new Promise(setImmediate));
const file = { uri: 'video.mov', path: 'video.mov', size: 9 };

function open(props: Partial<React.ComponentProps<typeof CameraCapture>> = {}) {
  const onFinish = jest.fn();
  renderOnPhone(<CameraCapture onFinish={onFinish} {...props} />);
  return onFinish;
}

test('a recording can be seen, taken again and used', async () => {
  const onFinish = open();
  press('Record video');
  expect(lens.recording?.maxDuration).toBe(30);
  press('Stop recording');
  expect(lens.stops).toBe(1);
  lens.recording?.finish({ ...file, uri: 'first.mov' });
  await settle();
  press('Retake');
  press('Record video');
  lens.recording?.finish(file);
  await settle();

  press('Play video');
  expect(phone.video?.paused).toBe(false);
  expect(offers('Use Video')).toBe(false);
  act(() => phone.video?.onEnd?.());
  press('Play video');
  act(() => void pressBack());
  press('Use Video');
  await settle();
  expect(onFinish.mock.calls).toEqual([[{ ...file, mediaType: 'video' }]]);
});

test('"Retake", which takes the place of "Stop recording", is covered from its second touch', async () => {
  renderOnPhone(
    <DoubleTapCover>
      <CameraCapture />
    </DoubleTapCover>,
  );
  const covers = () => screen.root.findAll(({ props }) => StyleSheet.flatten(props.style as ViewStyle)?.left === 163);
  press('Record video');
  const stop = screen.getByRole('button', { name: 'Stop recording' });
  fireEvent(stop, 'startShouldSetResponderCapture', { nativeEvent: { pageX: 195, pageY: 780 } });
  expect(covers()).toHaveLength(0);
  lens.recording?.finish(file);
  await settle();
  expect(offers('Retake')).toBe(true);
  expect(covers()).not.toHaveLength(0);
});

test('a recording that fails, or in which nothing can be seen, leads back to the camera', async () => {
  open();
  press('Record video');
  lens.recording?.fail();
  await settle();
  expect(offers('Record video')).toBe(true);

  jest.replaceProperty(workshop, 'info', null);
  press('Record video');
  lens.recording?.finish(file);
  await settle();
  expect(offers('Record video')).toBe(true);
});

test('word of an empty recording does not end the one after it', async () => {
  let tell = (_info: null) => {};
  jest.spyOn(videoFiles, 'readInfo').mockReturnValueOnce(new Promise((resolve) => (tell = resolve)));
  open();
  press('Record video');
  lens.recording?.finish(file);
  await settle();
  press('Retake');
  press('Record video');
  tell(null);
  await settle();
  expect(offers('Stop recording')).toBe(true);
});

test('a recording that is taken again while it is converted is not used', async () => {
  let tell = (_uri: string) => {};
  jest.spyOn(videoFiles, 'convertToMp4').mockReturnValueOnce(new Promise((resolve) => (tell = resolve)));
  const onFinish = open({ convertToMp4: true });
  press('Record video');
  lens.recording?.finish(file);
  await settle();
  press('Use Video');
  press('Retake');
  press('Record video');
  tell('video.mp4');
  await settle();
  expect(offers('Stop recording')).toBe(true);
  expect(onFinish).not.toHaveBeenCalled();
});

test('a photo that fails can be taken again, two fast touches take one; the screen is upright afterwards', async () => {
  const onFinish = open({ mediaType: 'photo' });
  const { photo } = lens;
  lens.photo = null;
  press('Take photo');
  await settle();
  expect(onFinish).not.toHaveBeenCalled();
  lens.photo = photo;
  press('Take photo');
  press('Take photo');
  await settle();
  expect(onFinish.mock.calls).toEqual([[photo]]);
  screen.unmount();
  expect(locks.at(-1)).toBe('PORTRAIT');
});

test('a photo that comes after "Cancel" is not used', async () => {
  const onFinish = open({ mediaType: 'photo' });
  press('Take photo');
  press('Cancel');
  await settle();
  expect(onFinish).not.toHaveBeenCalled();
});

test('a swipe changes to photos only where they are wanted, and not within a recording', () => {
  const swipeLeft = () => {
    const camera = screen.getByLabelText('Camera');
    fireEvent(camera, 'startShouldSetResponderCapture', { nativeEvent: { pageX: 200, pageY: 0 } });
    fireEvent(camera, 'responderRelease', { nativeEvent: { pageX: 100, pageY: 10 } });
  };
  open();
  swipeLeft();
  expect(offers('Take photo')).toBe(false);
  screen.unmount();

  open({ allowSwitchMediaType: true });
  swipeLeft();
  expect(offers('Take photo')).toBe(true);
  fireEvent.press(screen.getByRole('radio', { name: 'VIDEO' }));
  press('Record video');
  swipeLeft();
  expect(offers('Stop recording')).toBe(true);
  expect(lens.camera?.mode).toBe('video');
});
