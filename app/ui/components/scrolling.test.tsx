import { fireEvent, screen } from '@testing-library/react-native';
import { StyleSheet, type View } from 'react-native';
import * as platform from '@/platform/os';
import { renderOnPhone } from '@/testing/render';
import { ground, ScrollView } from './scrolling';

test('on Android the end of a page scrolls clear of the phone’s own bar', () => {
  jest.replaceProperty(platform, 'os', 'android');
  ground.current = {} as View;
  renderOnPhone(<ScrollView testID="page" contentContainerStyle={{ padding: 10 }} />);
  const roomBelow = (y: number, height: number) => {
    const measureLayout = (_ground: View, tell: (...place: number[]) => void) => tell(0, y, 390, height);
    fireEvent(screen.getByTestId('page'), 'layout', { currentTarget: { measureLayout } });
    return StyleSheet.flatten(screen.getByTestId('page').props.contentContainerStyle).paddingBottom;
  };
  // Above tabs.
  expect(roomBelow(100, 660)).toBeUndefined();
  expect(roomBelow(100, 744)).toBe(44);
  // As high as its rows, and now higher by the room.
  expect(roomBelow(100, 778)).toBe(44);
});
