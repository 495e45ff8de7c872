import type { LibraryExercise } from '@/api/workoutRecord';
import type { WorkoutBuilderState } from './reducer';

/** What is ticked in the search, in the order of the choice. */
export const selectChosenExercises = ({ search, exerciseCache }: WorkoutBuilderState): LibraryExercise[] =>
  search.selected.flatMap((id) => exerciseCache[id] ?? []);
