import 'react-native-gesture-handler/jestSetup';
import { act, render, screen } from '@testing-library/react-native';
import { PinchGestureHandler, State } from 'react-native-gesture-handler';
import { Label } from '../components/Label';
import { PinchZoomView } from './PinchZoomView';

test('pinches add up until the picture is smaller than it was', () => {
  const onScale = jest.fn();
  render(
    <PinchZoomView onScale={onScale}>
      <Label>Picture</Label>
    </PinchZoomView>,
  );
  const pinch = (scale: number) => {
    const { onHandlerStateChange } = screen.UNSAFE_getByType(PinchGestureHandler).props;
    act(() => void onHandlerStateChange({ nativeEvent: { oldState: State.ACTIVE, scale } }));
  };
  [2, 2, 0.3, 0.8, 1.1].forEach(pinch);
  expect(onScale.mock.calls.flat()).toEqual([true, true, true, false, true]);
});
