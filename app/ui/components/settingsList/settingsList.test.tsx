import { fireEvent, render, screen } from '@testing-library/react-native';
import { SettingsSectionList } from './SettingsSectionList';

const onPress = jest.fn();
const onToggleSwitch = jest.fn();

test('a menu shows what is not hidden, and each kind of row answers in its own way', () => {
  render(
    <SettingsSectionList
      data={[
        { title: 'GONE', data: [{ id: 1, name: 'Gone' }], hide: true },
        { title: 'EMPTY', data: [{ id: 1, name: 'Hidden', hide: true }] },
        {
          title: 'ROWS',
          data: [
            { id: 1, name: 'Units', value: 'Metric', onPress, description: 'Small print' },
            { id: 2, name: 'Total', value: '7', renderValueOnly: true, onPress },
            { id: 3, name: 'Off', disabled: true, onPress },
            { id: 4, name: 'News', switchType: true, value: true, onToggleSwitch },
          ],
        },
      ]}
    />,
  );
  expect(screen.queryByText('GONE')).toBeNull();
  expect(screen.getByText('EMPTY')).toBeTruthy();
  expect(screen.queryByText('Hidden')).toBeNull();
  expect(screen.getByText('Small print')).toBeTruthy();
  expect(screen.getAllByRole('button').map(({ props }) => props.accessibilityState?.disabled)).toEqual([false, true]);
  fireEvent.press(screen.getByText('Units'));
  expect(onPress).toHaveBeenCalledTimes(1);
  fireEvent(screen.getByRole('switch', { name: 'News' }), 'valueChange', false);
  expect(onToggleSwitch.mock.calls).toEqual([['News']]);
});
