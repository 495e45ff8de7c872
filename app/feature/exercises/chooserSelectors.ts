import type { LibraryExercise } from '@/api/workoutRecord';
import type { WorkoutBuilderState } from '@/feature/workoutBuilder/reducer';
import type { RootState } from '@/root/types';

// What was found and chosen stands in the builder's state, where phones have stored it.

/** As `usePages` knows the search. */
export const EXERCISE_CHOICE = 'exercises to choose';
export const selectChooser = ({ workoutBuilder }: RootState) => workoutBuilder.search;
export const isExerciseChosen = (state: RootState, id: number) => selectChooser(state).selected.includes(id);
export const selectFoundExercise = ({ workoutBuilder }: RootState, id: number): LibraryExercise | undefined =>
  workoutBuilder.exerciseCache[id];

/** What is ticked in the search, in the order of the choice. */
export const selectChosenExercises = ({ search, exerciseCache }: WorkoutBuilderState): LibraryExercise[] =>
  search.selected.flatMap((id) => exerciseCache[id] ?? []);
