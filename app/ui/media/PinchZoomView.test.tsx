import { act, render, screen } from '@testing-library/react-native';
import { GestureDetector, State, type ComposedGesture } from 'react-native-gesture-handler';
import { fireGestureHandler } from 'react-native-gesture-handler/jest-utils';
import { Label } from '../components/Label';
import { PinchZoomView } from './PinchZoomView';

test('pinches add up until the picture is smaller than it was', async () => {
  const onScale = jest.fn();
  render(
    <PinchZoomView onScale={onScale}>
      <Label>Picture</Label>
    </PinchZoomView>,
  );
  const pinch = async (scale: number, isMoved = false) => {
    const gestures = screen.UNSAFE_getByType(GestureDetector).props.gesture as ComposedGesture;
    const [handler, drag] = gestures.toGestureArray();
    if (!handler || !drag) throw new Error('Nothing listens to fingers');
    // It takes over the drawing's new functions a moment later.
    await act(async () => {
      fireGestureHandler(handler, [{ state: State.ACTIVE, scale }, { scale }]);
      if (isMoved) fireGestureHandler(drag, [{ state: State.ACTIVE, translationX: 9 }, { translationX: 9 }]);
    });
  };
  for (const scale of [2, 2, 0.3, 0.8, 1.1]) await pinch(scale);
  expect(onScale.mock.calls.flat()).toEqual([true, true, true, false, true]);
  // Two fingers that move as well end both gestures at once.
  await pinch(4, true);
  await pinch(0.5);
  expect(onScale).toHaveBeenLastCalledWith(true);
  // A finger that stays a little longer does not move a picture that is back in its place.
  await pinch(0.1, true);
  const place = '"transform":[{"translateX":0},{"translateY":0},{"scale":1}]';
  expect(JSON.stringify(screen.toJSON())).toContain(place);
  await pinch(2);
  // Another picture in its place begins as large as it is.
  screen.unmount();
  expect(onScale).toHaveBeenLastCalledWith(false);
});
