import { debounceTime, map, mergeMap } from 'rxjs';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { loadPages } from '@/base/pagedList/loadPages';
import { pagesOf } from '@/base/pagedList/usePages';
import { navigateBack, navigateTo } from '@/navigation/actions';
import type { AppEpic } from '@/root/types';
import { chooserEpic } from './chooserEpics';
import { updateSearch } from './editorActions';
import {
  addExercisesSearch,
  leaveFilters,
  loadMore,
  openSearchExercise,
  searchExercises,
  updateExerciseFilter,
  updateExercisePhrase,
  updateExercisesSearch,
  updateFilter,
  updatePhrase,
} from './searchActions';
import { LIBRARY, PAGE, type LibraryQuery } from './searchReducer';
import { buildNewFilter } from './tags';

/** So long nothing may be typed before a search, in milliseconds. */
const PAUSE = 500;

const loadExercises = loadPages({
  on: [searchExercises, loadMore],
  name: () => LIBRARY,
  wish: (action, { searchExercise }, isLoading) => {
    const { phrase, filters, sortBy, exercises, total, foundBy } = searchExercise;
    const query: LibraryQuery = { phrase, filters, sortBy };
    if (searchExercises.match(action)) {
      const { count } = action.payload;
      return { query, start: 0, count: Math.max(count, PAGE), isChanged: count > 0, checksConnection: true };
    }
    // The filters may have been changed since, without a search.
    return isLoading || exercises.length >= (total ?? 0)
      ? null
      : { query: foundBy ?? query, start: exercises.length, count: PAGE };
  },
  ask: ({ query: { sortBy, ...query }, start, count }, { exerciseService }) =>
    exerciseService.search$({ ...query, sortBy: sortBy.sortBy, start: start + 1, count }),
  arrived: ({ data: { exercises, total } }, { query, start }) => [
    start > 0 ? addExercisesSearch(exercises) : updateExercisesSearch(exercises, total, query),
  ],
});

const open: AppEpic = (action$) =>
  action$.pipe(
    ofAction(openSearchExercise),
    map(() => navigateTo('ExerciseSearch', { transition: { type: 'slideVertical' } })),
  );

/** Who has scrolled far down finds the same place again. */
const refresh: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(updateSearch),
    map(() => {
      const state = store.getState();
      const isGrowing = pagesOf(state, LIBRARY).loading === 'next';
      return searchExercises(state.searchExercise.exercises.length + (isGrowing ? PAGE : 0));
    }),
  );

const type: AppEpic = (action$) =>
  action$.pipe(
    ofAction(updatePhrase),
    debounceTime(PAUSE),
    mergeMap(({ payload: { phrase } }) => [updateExercisePhrase(phrase), searchExercises()]),
  );

const choose: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(updateFilter),
    map(({ payload }) => {
      const { section, type: kind, value, singleChoice } = payload;
      const chosen: Partial<Record<string, string | string[]>> = store.getState().searchExercise[section];
      return updateExerciseFilter(section, kind, buildNewFilter(chosen[kind], value, singleChoice));
    }),
  );

const leave: AppEpic = (action$) =>
  action$.pipe(
    ofAction(leaveFilters),
    mergeMap(() => [navigateBack(), searchExercises()]),
  );

export const exerciseSearchEpics = combineEpics(loadExercises, open, refresh, type, choose, leave, chooserEpic);
