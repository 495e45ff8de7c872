import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text, TextInput } from 'react-native';
import { Provider } from 'react-redux';
import { mergeMap, NEVER } from 'rxjs';
import { busyEpic } from '@/base/busy/whileBusy';
import { ofAction } from '@/base/effects/epic';
import { createFlatAction } from '@/core/flatAction';
import { alerts, pressAlertButton } from '@/platform/alert/index.scripted';
import { pressBack } from '@/platform/backButton/index.scripted';
import { setConnection } from '@/platform/connectivity/index.scripted';
import { infoEpic } from '@/base/alerts/epics';
import type { AppEpic } from '@/root/types';
import { runEpics } from '@/testing/epics';
import { refusal } from '@/testing/refusal';
import { ScreenContext } from '@/ui/components/screenContext';
import { saveAtService } from './saveAtService';
import { useSave } from './useSave';

const saveText = createFlatAction<{ text: string }>('SAVE_TEXT');

function Form({ onSaved }: { onSaved: () => void }) {
  const [text, setText] = useState('');
  const { save, isSaving } = useSave(onSaved);
  return (
    <>
      <TextInput accessibilityLabel="Text" value={text} onChangeText={setText} />
      <Text onPress={() => save(saveText({ text }))}>Save</Text>
      {isSaving && <Text>Saving</Text>}
    </>
  );
}

function openForm() {
  const answers: { resolve: (answer: object) => void; reject: (error: Error) => void }[] = [];
  const send = jest.fn((_text: string) => new Promise<object>((resolve, reject) => answers.push({ resolve, reject })));
  const epic: AppEpic = (action$) =>
    action$.pipe(
      ofAction(saveText),
      mergeMap((action) =>
        saveAtService(
          action,
          () => send(action.text),
          () => [],
        ),
      ),
    );
  const { store } = runEpics([infoEpic, epic]);
  const onSaved = jest.fn();
  const draw = (isCovered = false) => (
    <Provider store={store}>
      <ScreenContext value={{ key: 'Form', isCovered }}>
        <Form onSaved={onSaved} />
      </ScreenContext>
    </Provider>
  );
  render(draw());
  fireEvent.changeText(screen.getByLabelText('Text'), 'Hello');
  const tap = () => act(async () => fireEvent.press(screen.getByText('Save')));
  const answer = (how: 'resolve' | 'reject', value: object) =>
    act(async () => answers.at(-1)?.[how](value as Error & object));
  return { store, send, onSaved, draw, tap, answer };
}

afterEach(() => setConnection({ type: 'wifi' }));

test.each(['no answer', 'a refusal', 'no connection'])(
  'after %s the form has its text, and saves it again',
  async (how) => {
    const { send, onSaved, tap, answer } = openForm();
    if (how === 'no connection') setConnection({ type: 'none' });
    await tap();
    if (how === 'no answer') await answer('reject', new Error('Too late'));
    if (how === 'a refusal') await answer('reject', refusal({ code: 404, message: 'Gone' }));
    expect(alerts).toHaveLength(1);
    pressAlertButton('OK');
    expect([onSaved.mock.calls.length, screen.queryByText('Saving')]).toEqual([0, null]);
    setConnection({ type: 'wifi' });
    await tap();
    expect(send).toHaveBeenLastCalledWith('Hello');
    await answer('resolve', { code: 0 });
    expect(onSaved).toHaveBeenCalledTimes(1);
  },
);

test('while a save is under way further taps send nothing, nor while the saved form slides away, and nobody leaves', async () => {
  const { send, tap, answer } = openForm();
  await act(async () => {
    const button = screen.getByText('Save');
    fireEvent.press(button);
    fireEvent.press(button);
  });
  await tap();
  screen.getByText('Saving');
  expect(pressBack()).toBe(true);
  await answer('resolve', { code: 0 });
  expect(pressBack()).toBe(false);
  await tap();
  expect(send).toHaveBeenCalledTimes(1);
});

test('two taps that have waited for the effects to start save once', async () => {
  const { store, send, answer } = openForm();
  const tapped = { ...saveText({ text: 'Hello' }), meta: { form: 'a' } };
  await act(async () => [tapped, tapped].forEach(store.dispatch));
  expect(send).toHaveBeenCalledTimes(1);
  await answer('reject', new Error('Too late'));
  await act(async () => void store.dispatch(tapped));
  expect(send).toHaveBeenCalledTimes(2);
});

test('a covered form ends when it shows again, one that was left never', async () => {
  const { store, onSaved, draw, tap, answer } = openForm();
  await tap();
  screen.rerender(draw(true));
  await answer('resolve', { code: 0 });
  expect(onSaved).not.toHaveBeenCalled();
  screen.rerender(draw());
  expect(onSaved).toHaveBeenCalledTimes(1);
  jest.spyOn(performance, 'now').mockReturnValue(Infinity);
  await tap();
  screen.unmount();
  await answer('resolve', { code: 0 });
  expect([onSaved.mock.calls.length, store.getState().saving]).toEqual([1, {}]);
});

test('a form does not wait for a save that was given up, as when its effect starts again after an error', () => {
  const { dispatch, getState } = runEpics([busyEpic]);
  const tapped = { ...saveText({ text: 'Hello' }), meta: { form: 'b' } };
  const save = () =>
    saveAtService(
      tapped,
      () => NEVER,
      () => [],
    ).subscribe(dispatch);
  save().unsubscribe();
  expect(getState().saving).toEqual({});
  save();
  expect(getState().saving).toEqual({ b: 'sent' });
});
