import { act, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { navigateBack, navigateTo } from '@/navigation/actions';
import { ScreenContext } from '@/ui/components/screenContext';
import { renderWithStore } from '@/testing/render';
import { resetCurrentExercise, updateCurrentExercise } from '../../editorActions';
import { useWorkingCopy } from './useWorkingCopy';

const Form = () => <Text>{useWorkingCopy().name}</Text>;

test('a form that another exercise was opened over shows, and saves, its own again', () => {
  const { store } = renderWithStore(
    <ScreenContext value={{ key: 'AddExercise', isCovered: false }}>
      <Form />
    </ScreenContext>,
  );
  const dispatch = (action: Parameters<typeof store.dispatch>[0]) => act(() => void store.dispatch(action));
  dispatch(navigateTo('AddExercise'));
  dispatch(updateCurrentExercise({ name: 'Wall Drill', description: 'Slowly' }));
  dispatch(navigateTo('ExerciseSearch'));
  dispatch(resetCurrentExercise({ id: 2, name: 'Row' }));
  screen.getByText('Wall Drill');
  dispatch(navigateBack());
  screen.getByText('Wall Drill');
  expect(store.getState().manageExercise.currentExercise).toEqual(
    expect.objectContaining({ name: 'Wall Drill', description: 'Slowly' }),
  );
  expect(store.getState().manageExercise.currentExercise.id).toBeUndefined();
});
