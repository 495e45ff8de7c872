import { act, fireEvent, screen, userEvent } from '@testing-library/react-native';
import * as platform from '@/platform/os';
import { renderOnPhone } from '@/testing/render';
import { Label } from '../Label';
import { PortalHost } from '../overlay/portal';
import { PickerModal } from './PickerModal';

const data = [1, 2, 3].map((value) => ({ value, label: `${value}` }));

function open(props: Partial<React.ComponentProps<typeof PickerModal<number>>> = {}) {
  const onSave = jest.fn();
  const user = userEvent.setup();
  renderOnPhone(
    <>
      <PickerModal
        durationIn={0}
        durationOut={0}
        data={data}
        defaultValue={2}
        onSave={onSave}
        unit={{ singular: 'week', plural: 'weeks' }}
        {...props}
      >
        <Label>Duration</Label>
      </PickerModal>
      <PortalHost />
    </>,
  );
  const press = async (name: string) => user.press(await screen.findByText(name));
  return { onSave, press };
}

test('saves what the wheel shows, and forgets it when cancelled', async () => {
  const { onSave, press } = open();
  await press('Duration');
  expect(await screen.findByRole('radio', { checked: true })).toHaveTextContent('2');
  expect(screen.getByText('weeks')).toBeOnTheScreen();
  await press('1');
  expect(await screen.findByText('week')).toBeOnTheScreen();
  await press('Cancel');
  await press('Duration');
  await press('Apply');
  expect(onSave.mock.calls).toEqual([[2]]);
});

test('a value that is no option is kept unless another one is chosen', async () => {
  const { onSave, press } = open({ defaultValue: 5 });
  await press('Duration');
  await press('Apply');
  await press('Duration');
  await press('3');
  await press('Apply');
  expect(onSave.mock.calls).toEqual([[5], [3]]);
});

test('on Android a touch on an option saves it, one beside the list cancels', () => {
  jest.useFakeTimers();
  jest.replaceProperty(platform, 'os', 'android');
  const onCancel = jest.fn();
  const { onSave } = open({ onCancel, durationOut: 200 });
  const press = (name: string) => fireEvent.press(screen.getByText(name));

  press('Duration');
  fireEvent.press(screen.getByLabelText('Cancel'));
  press('3');
  act(() => jest.runAllTimers());
  expect(onSave.mock.calls).toEqual([[3]]);
  expect(onCancel).not.toHaveBeenCalled();

  press('Duration');
  fireEvent.press(screen.getByLabelText('Cancel'));
  fireEvent.press(screen.getByLabelText('Cancel'));
  expect(onCancel).not.toHaveBeenCalled();
  act(() => jest.runAllTimers());
  expect(onCancel).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('3')).toBeNull();
});
