import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { saveProgress } from '@/base/saving/actions';
import { createFlatAction } from '@/core/flatAction';
import { renderWithStore } from '@/testing/render';
import { AlertPromtProvider } from '@/ui/components/dialog/AlertPromtProvider';
import { ScreenContext } from '@/ui/components/screenContext';
import { useAskForText } from './useAskForText';

const rename = createFlatAction<{ name: string }>('RENAME');

function Workout() {
  const { ask } = useAskForText('New name');
  return <Text onPress={() => ask('Rename', (name) => rename({ name }))}>Open</Text>;
}

test('a name that was not saved stands in the dialog again, unless somebody cancels', () => {
  const { store, actions } = renderWithStore(
    <>
      <ScreenContext value={{ key: null, isCovered: true }}>
        <Workout />
      </ScreenContext>
      <AlertPromtProvider />
    </>,
  );
  const open = () => fireEvent.press(screen.getByText('Open'));
  const field = () => screen.getByDisplayValue(/^/);
  const answer = (end: 'saved' | null) => {
    fireEvent.press(screen.getByText('Rename'));
    const { meta } = actions.findLast(rename.match) as unknown as { meta: { form: string } };
    for (const step of ['sent', end] as const) act(() => void store.dispatch(saveProgress(meta.form, step)));
  };
  open();
  fireEvent.changeText(field(), 'Legs');
  answer(null);
  open();
  expect(field().props.value).toBe('Legs');
  answer('saved');
  open();
  expect(field().props.value).toBe('');

  fireEvent.changeText(field(), 'Ar');
  open();
  expect(field().props.value).toBe('Ar');
  fireEvent.press(screen.getByText('Cancel'));
  open();
  expect(field().props.value).toBe('');
});
