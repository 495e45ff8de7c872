import { act, fireEvent, screen } from '@testing-library/react-native';
import { renderWithStore } from '@/testing/render';
import { alertPrompt } from './alertPrompt';
import { AlertPromtProvider } from './AlertPromtProvider';

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const type = (text: string) => fireEvent.changeText(screen.getByLabelText('Name'), text);
const submit = () => fireEvent(screen.getByLabelText('Name'), 'submitEditing');

beforeEach(() => void renderWithStore(<AlertPromtProvider />));

test('a prompt confirms only what is valid, and tells the text as it was typed', () => {
  const onConfirm = jest.fn();
  act(() => alertPrompt.prompt('New name', '', onConfirm, { placeholder: 'Name' }));
  type('  ');
  press('Ok');
  submit();
  expect(onConfirm).not.toHaveBeenCalled();
  type(' Legs ');
  press('Ok');
  expect(onConfirm.mock.calls).toEqual([[' Legs ']]);
  expect(screen.queryByText('New name')).toBeNull();
});

test('a newer request replaces the open one, also when a callback raises it', () => {
  const [first, second] = [jest.fn(), jest.fn(() => alertPrompt.alert('Third'))];
  act(() => alertPrompt.prompt('First', null, first, { defaultValue: 'a', placeholder: 'Name' }));
  act(() => alertPrompt.prompt('Second', null, second, { defaultValue: 'b', placeholder: 'Name' }));
  expect(screen.queryByText('First')).toBeNull();
  submit();
  expect([first.mock.calls, second.mock.calls]).toEqual([[], [['b']]]);
  expect(screen.getByText('Third')).toBeTruthy();
  act(() => alertPrompt.dismiss());
  expect(screen.queryByText('Third')).toBeNull();
});

test.each([
  ['the only button that is plain', [undefined, 'cancel'], ['one']],
  ['no button where two are plain', [undefined, undefined, 'destructive'], []],
] as const)('the keyboard’s key presses %s', (_name, styles, pressed) => {
  const seen: string[] = [];
  const names = ['one', 'two', 'three'];
  const buttons = styles.map((style, index) => {
    const text = names[index] ?? '';
    return { text, style, onPress: () => void seen.push(text) };
  });
  act(() => alertPrompt.prompt('Rename', null, buttons, { defaultValue: 'a', placeholder: 'Name' }));
  submit();
  expect(seen).toEqual(pressed);
});
