import { act } from '@testing-library/react-native';
import { navigateBack, navigateTo } from '@/navigation/actions';
import { renderWithStore } from '@/testing/render';
import { ScreenContext } from '@/ui/components/screenContext';
import {
  resetExerciseFilters,
  searchExercises,
  updateExerciseFilter,
  updateExercisesSearch,
} from '../../searchActions';
import ExerciseSearch from './ExerciseSearch';

test('filters that found nothing do not leave a blank page when the phone leads back from changing them', () => {
  const { store, actions } = renderWithStore(
    <ScreenContext value={{ key: 'ExerciseSearch', isCovered: false }}>
      <ExerciseSearch />
    </ScreenContext>,
  );
  const dispatch = (action: Parameters<typeof store.dispatch>[0]) => act(() => void store.dispatch(action));
  dispatch(navigateTo('ExerciseSearch'));
  dispatch(updateExerciseFilter('filters', 'level', ['advanced']));
  dispatch(updateExercisesSearch([], 0, store.getState().searchExercise));
  dispatch(navigateTo('ExerciseRefine'));
  dispatch(resetExerciseFilters('filters'));
  const before = actions.length;
  dispatch(navigateBack());
  expect(actions.slice(before).filter(searchExercises.match)).toHaveLength(1);
});
