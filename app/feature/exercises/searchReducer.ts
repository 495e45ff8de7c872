import { createReducer } from '@reduxjs/toolkit';
import type { LibraryExercise } from '@/api/workoutRecord';
import { appendPage } from '@/base/effects/appendPage';
import { isDeepEqual } from '@/core/isDeepEqual';
import { setEditExerciseData } from './editorActions';
import {
  addExercisesSearch,
  resetExerciseFilters,
  updateExercise,
  updateExerciseFilter,
  updateExercisePhrase,
  updateExercisesSearch,
} from './searchActions';
import type { SortKey } from './vocabulary';

/** What the library is searched by. */
export interface LibraryQuery {
  phrase: string;
  /** By the type of tag, the keys that were chosen. */
  filters: Record<string, string[]>;
  sortBy: { sortBy: SortKey };
}

export interface SearchExerciseState extends LibraryQuery {
  exercises: LibraryExercise[];
  /** So many match the search; null before the first answer. */
  total: number | null;
  /** What they were found by: the filters may have been changed since, without a search. */
  foundBy?: LibraryQuery | undefined;
}

const initialState: SearchExerciseState = {
  exercises: [],
  total: null,
  phrase: '',
  filters: { mainMuscle: [], equipment: [], level: [], mechanics: [], source: [] },
  sortBy: { sortBy: 'name' },
};

/** As `usePages` knows the list. */
export const LIBRARY = 'exercise library';
export const PAGE = 50;

/** The library loads anew when it is opened. */
export const storedSearch = (state: SearchExerciseState): SearchExerciseState => ({
  ...state,
  exercises: state.exercises.slice(0, PAGE),
});

export const searchExerciseReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(updateExercisesSearch, (state, { payload: { exercises, total, foundBy } }) => {
      Object.assign(state, { exercises, total });
      // The same record while it says the same: the list keeps its place.
      if (!isDeepEqual(state.foundBy, foundBy)) state.foundBy = foundBy;
    })
    .addCase(addExercisesSearch, (state, { payload }) => {
      state.exercises = appendPage(state.exercises, payload.exercises);
    })
    .addCase(updateExercise, ({ exercises }, { payload: { id, data } }) => {
      Object.assign(exercises.find((exercise) => exercise.id === id) ?? {}, data);
    })
    .addCase(setEditExerciseData, ({ exercises }, { payload: { exercise } }) => {
      Object.assign(exercises.find(({ id }) => id === exercise.id) ?? {}, exercise);
    })
    .addCase(updateExercisePhrase, (state, { payload }) => {
      state.phrase = payload.phrase;
    })
    .addCase(updateExerciseFilter, (state, { payload: { section, type, value } }) => {
      Object.assign(state[section], { [type]: value });
    })
    .addCase(resetExerciseFilters, (state, { payload: { section } }) => ({
      ...state,
      [section]: initialState[section],
    })),
);
