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
  const pinch = async (scale: number) => {
    const gestures = screen.UNSAFE_getByType(GestureDetector).props.gesture as ComposedGesture;
    const [handler] = gestures.toGestureArray();
    if (!handler) throw new Error('Nothing listens to fingers');
    // It takes over the drawing's new functions a moment later.
    await act(async () => fireGestureHandler(handler, [{ state: State.ACTIVE, scale }, { scale }]));
  };
  for (const scale of [2, 2, 0.3, 0.8, 1.1]) await pinch(scale);
  expect(onScale.mock.calls.flat()).toEqual([true, true, true, false, true]);
});
