import { act, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, Platform, StyleSheet, Text, type ViewStyle } from 'react-native';
import { KeyboardRoom } from './keyboard';

jest.mock('@/platform/os', () => ({ os: 'android' }));
jest.mock('@/platform/keyboard', () => jest.requireActual('@/platform/keyboard/index.ts'));

test('on Android the app fills the window again once the keyboard has gone', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  render(
    <KeyboardRoom>
      <Text>App</Text>
    </KeyboardRoom>,
  );
  const page = screen.root;
  const room = () => (StyleSheet.flatten(page.props.style) as ViewStyle).paddingBottom;
  const tell = (event: string, screenY: number, height: number) =>
    act(async () => {
      DeviceEventEmitter.emit(event, { endCoordinates: { screenX: 0, screenY, width: 400, height } });
    });
  await act(async () =>
    page.props.onLayout({ persist: () => undefined, nativeEvent: { layout: { x: 0, y: 0, width: 400, height: 900 } } }),
  );
  await tell('keyboardDidShow', 600, 252);
  expect(room()).toBe(300);
  // What lies between the system's bars, each of which is 48 high.
  await tell('keyboardDidHide', 804, 0);
  expect(room()).toBe(0);
});
