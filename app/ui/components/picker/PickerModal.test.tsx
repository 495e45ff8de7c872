import { screen, userEvent } from '@testing-library/react-native';
import { renderOnPhone } from '../../../testing/render';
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
