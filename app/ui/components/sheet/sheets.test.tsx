import { act, fireEvent, screen } from '@testing-library/react-native';
import { Keyboard } from 'react-native';
import { pressBack } from '@/platform/backButton/index.scripted';
import { renderOnPhone, renderWithStore } from '@/testing/render';
import { PortalHost } from '../overlay/portal';
import { TextLinkButton } from '../TextLinkButton';
import { ActionSheetProvider, useActionSheet } from './ActionSheetProvider';
import { buildActionSheet, type ActionSheetOption } from './actionSheet';
import { ButtonSheetProvider, connectButtonSheet } from './buttonSheet';
import { Slider } from './Slider';
import { SliderModal } from './SliderModal';

const press = (name: string) => fireEvent.press(screen.getByText(name));
const pass = (time: number) => act(() => jest.advanceTimersByTime(time));

beforeEach(() => void jest.useFakeTimers());

test('the indexes of an action sheet count among the options that it shows', () => {
  const recordOf = (options: ActionSheetOption[]) => {
    const show = jest.fn();
    buildActionSheet(options, show)();
    return show.mock.calls[0][0];
  };
  const options = ['Move To Another Day', 'Delete', 'Cancel'].map((option) => ({ option }));
  expect(recordOf(options)).toEqual({
    title: undefined,
    options: ['Move To Another Day', 'Delete', 'Cancel'],
    destructiveButtonIndex: 1,
    cancelButtonIndex: 2,
    disabledButtonIndexes: [],
  });
  const [move, ...others] = options;
  expect(
    recordOf([{ option: 'Stop', destructive: true }, { option: '', ...move, hide: true }, ...others.slice(0, 1)]),
  ).toMatchObject({ options: ['Stop', 'Delete'], destructiveButtonIndex: 0, cancelButtonIndex: -1 });
  expect(
    recordOf([
      { option: 'A', hide: true },
      { option: 'B', disable: true },
    ]),
  ).toMatchObject({
    destructiveButtonIndex: -1,
    disabledButtonIndexes: [0],
  });
});

test('an action sheet closes the keyboard, and runs one choice, once it is gone', () => {
  const dismiss = jest.spyOn(Keyboard, 'dismiss');
  const run = jest.fn();
  const options = ['Delete', 'Archive', 'Cancel'].map((option) => ({ option, action: () => run(option) }));
  const Screen = () => <TextLinkButton text="Options" onPress={buildActionSheet(options, useActionSheet())} />;
  renderWithStore(
    <ActionSheetProvider>
      <Screen />
    </ActionSheetProvider>,
  );
  press('Options');
  expect(dismiss).toHaveBeenCalledTimes(1);
  pass(250);
  press('Delete');
  pass(50);
  press('Archive');
  pass(250);
  expect(screen.queryByText('Archive')).toBeNull();
  expect(run).not.toHaveBeenCalled();
  pass(1);
  expect(run.mock.calls).toEqual([['Delete']]);

  press('Options');
  pass(250);
  expect(pressBack()).toBe(true);
  pass(250);
  pass(1);
  expect(run.mock.calls).toEqual([['Delete'], ['Cancel']]);
  expect(pressBack()).toBe(false);
});

test('a button sheet slides out before its action runs, and the back button runs none', () => {
  const onPress = jest.fn();
  const Screen = connectButtonSheet(({ showButtonSheet }) => (
    <TextLinkButton text="Open" onPress={() => showButtonSheet([{ text: 'Track', type: 'primary', onPress }])} />
  ));
  renderWithStore(
    <ButtonSheetProvider>
      <Screen />
    </ButtonSheetProvider>,
  );
  press('Open');
  pass(250);
  act(() => expect(pressBack()).toBe(true));
  pass(260);
  expect(screen.queryByText('Track')).toBeNull();
  expect(onPress).not.toHaveBeenCalled();
  press('Open');
  pass(250);
  press('Track');
  pass(200);
  expect(onPress).not.toHaveBeenCalled();
  pass(60);
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('a percentage is told when its sheet has slid out; the ground and the back button cancel', () => {
  const [onSave, onCancel] = [jest.fn(), jest.fn()];
  renderOnPhone(
    <>
      <SliderModal visible value={30} title="Progress" onSave={onSave} onCancel={onCancel} />
      <PortalHost />
    </>,
  );
  const slider = screen.getByRole('slider', { name: 'Progress' });
  fireEvent(slider, 'accessibilityAction', { nativeEvent: { actionName: 'increment' } });
  expect(screen.getByText('31%')).toBeTruthy();
  press('Apply');
  pass(190);
  expect(onSave).not.toHaveBeenCalled();
  pass(20);
  expect(onSave.mock.calls).toEqual([[31]]);
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  pass(210);
  act(() => void pressBack());
  pass(210);
  expect(onCancel).toHaveBeenCalledTimes(2);
  expect(onSave).toHaveBeenCalledTimes(1);
});

test('arrow keys move a slider by a hundredth of its way, all others leave it where it is', () => {
  const onValueChange = jest.fn();
  renderOnPhone(<Slider value={63.21} maximumValue={600} step={0.1} onValueChange={onValueChange} />);
  const pressKey = (key: string) =>
    fireEvent(screen.getByRole('slider'), 'keyDown', { nativeEvent: { key }, preventDefault: () => undefined });
  ['Tab', 'Shift', 'ArrowRight', 'ArrowLeft'].forEach(pressKey);
  expect(onValueChange.mock.calls.flat().map((value: number) => value.toFixed(1))).toEqual(['69.2', '57.2']);
});
