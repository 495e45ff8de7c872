import { act, fireEvent, screen } from '@testing-library/react-native';
import { renderOnPhone } from '@/testing/render';
import { Label } from '../Label';
import { SwipeRow } from './SwipeRow';

beforeEach(() => jest.useFakeTimers());

test('a row that opens closes the other, and a tap on an open one only closes it', () => {
  const onPress = jest.fn();
  const rows = ['Walk', 'Swim'].map((name) => (
    <SwipeRow key={name} actions={[{ label: `Delete ${name}`, color: 'red', onPress: jest.fn() }]} onPress={onPress}>
      <Label>{name}</Label>
    </SwipeRow>
  ));
  renderOnPhone(<>{rows}</>);
  const press = (name: string, key: string) => fireEvent(screen.getByText(name), 'keyDown', { nativeEvent: { key } });
  const finish = () => act(() => jest.advanceTimersByTime(500));
  press('Walk', 'ArrowLeft');
  expect(screen.getByText('Delete Walk')).toBeTruthy();
  press('Swim', 'ArrowLeft');
  finish();
  expect(screen.getByText('Delete Swim')).toBeTruthy();
  expect(screen.queryByText('Delete Walk')).toBeNull();
  fireEvent.press(screen.getByText('Swim'));
  expect(onPress).not.toHaveBeenCalled();
});
