import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Provider } from 'react-redux';
import { alerts, pressAlertButton } from '@/platform/alert/index.scripted';
import { pressBack } from '@/platform/backButton/index.scripted';
import { renderWithStore } from '@/testing/render';
import { NoteEditor } from './NoteEditor';

const closeNoteEditor = jest.fn();
const saveNote = jest.fn();

function open(props: Partial<ComponentProps<typeof NoteEditor>> = {}) {
  renderWithStore(<NoteEditor {...{ closeNoteEditor, saveNote }} {...props} />);
  const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
  const type = (text: string) => fireEvent.changeText(screen.getByPlaceholderText('Type notes here'), text);
  return { press, type };
}

beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers();
  alerts.length = 0;
});

test('an unchanged text closes at once, a changed one after a question', () => {
  const { press, type } = open({ value: 'Old' });
  type('New');
  act(() => void pressBack());
  pressAlertButton('Cancel');
  expect(closeNoteEditor).not.toHaveBeenCalled();
  expect(screen.getByDisplayValue('New')).toBeTruthy();
  press('Cancel');
  pressAlertButton('Discard');
  expect(closeNoteEditor).toHaveBeenCalledTimes(1);
  type('Old');
  press('Cancel');
  expect(closeNoteEditor).toHaveBeenCalledTimes(2);
});

test('what others write meanwhile shows as long as nothing is typed', () => {
  const draw = (value: string) => <NoteEditor isShared {...{ value, closeNoteEditor, saveNote }} />;
  const { store } = renderWithStore(draw('Old'));
  const showText = (value: string) => screen.rerender(<Provider store={store}>{draw(value)}</Provider>);
  showText('Of others');
  fireEvent.changeText(screen.getByDisplayValue('Of others'), 'Mine');
  showText('Of others again');
  fireEvent.press(screen.getByRole('button', { name: 'Save' }));
  expect(saveNote.mock.calls).toEqual([['Mine']]);
});

test('a text is handed over as it was typed, once there is one, and stays while it is saved', () => {
  const { press, type } = open();
  press('Save');
  type('  ');
  press('Save');
  type(' a ');
  press('Save');
  expect(saveNote.mock.calls).toEqual([[' a ']]);
  expect([alerts, closeNoteEditor.mock.calls]).toEqual([[], []]);
  screen.unmount();
  open({ value: 'b', isSaving: true }).press('Save');
  expect(saveNote).toHaveBeenCalledTimes(1);
  screen.getByDisplayValue('b');
});

test('without rules even an empty text can be sent', () => {
  open({ isEmail: true, validator: null }).press('Send');
  expect(saveNote.mock.calls).toEqual([['']]);
});
