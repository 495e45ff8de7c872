import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet, type ViewStyle } from 'react-native';
import { DoubleTapCover, DoubleTapGuard } from './DoubleTapGuard';
import { Label } from './Label';

test('what a touch has opened is covered only where the touch was, so that a quick finger can go on elsewhere', () => {
  const draw = (isOpen: boolean) => (
    <DoubleTapCover>
      <Label>page</Label>
      {isOpen && <DoubleTapGuard />}
    </DoubleTapCover>
  );
  render(draw(false));
  fireEvent(screen.root, 'startShouldSetResponderCapture', { nativeEvent: { pageX: 100, pageY: 200 } });
  screen.rerender(draw(true));
  const cover = screen.root.children.at(-1);
  expect(typeof cover === 'object' && (StyleSheet.flatten(cover.props.style) as ViewStyle)).toMatchObject({
    left: 68,
    top: 168,
    width: 64,
    height: 64,
  });
});
