import { concat, debounceTime, defer, exhaustMap, filter, map, mergeMap, of, switchMap, takeUntil } from 'rxjs';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { startWithEndWith } from '@/base/effects/request';
import { clearData } from '@/core/actions';
import { navigateBack, navigateTo } from '@/navigation/actions';
import type { AppEpic, RootState, ServiceRegistry } from '@/root/types';
import { chooserEpic } from './chooserEpics';
import { updateSearch } from './editorActions';
import {
  addExercisesSearch,
  leaveFilters,
  loadMore,
  openSearchExercise,
  searchExercises,
  searchFailed,
  showLoadMoreIndicator,
  showSearchProgress,
  updateExerciseFilter,
  updateExercisePhrase,
  updateExercisesSearch,
  updateFilter,
  updatePhrase,
} from './searchActions';
import { PAGE, type LibraryQuery } from './searchReducer';
import { buildNewFilter } from './tags';

/** So long nothing may be typed before a search, in milliseconds. */
const PAUSE = 500;

/** `start` counts from 1. */
const ask = ({ exerciseService }: ServiceRegistry, { sortBy, ...query }: LibraryQuery, start: number, count = PAGE) =>
  exerciseService.search$({ ...query, sortBy: sortBy.sortBy, start, count }).pipe(map(({ data }) => data));

const wantedQuery = ({ searchExercise: { phrase, filters, sortBy } }: RootState) => ({ phrase, filters, sortBy });

/** A new search ends the one before it. */
const search: AppEpic = (action$, store, services) =>
  action$.pipe(
    ofAction(searchExercises),
    switchMap((wanted) =>
      concat(
        of(wanted).pipe(
          checkConnectionBefore(() =>
            concat(
              of(showSearchProgress(true)),
              defer(() => {
                const query = wantedQuery(store.getState());
                return ask(services, query, 1, Math.max(wanted.payload.count, PAGE)).pipe(
                  map(({ exercises, total }) => updateExercisesSearch(exercises, total, query)),
                );
              }).pipe(orFail(() => of(searchFailed('first')))),
            ),
          ),
        ),
        // Offline nothing was asked: what shows is no answer to what was typed.
        defer(() => of(store.getState().searchExercise.inProgress ? showSearchProgress(false) : searchFailed('first'))),
      ).pipe(takeUntil(action$.pipe(ofAction(clearData)))),
    ),
  );

const extend: AppEpic = (action$, store, services) =>
  action$.pipe(
    ofAction(loadMore),
    filter(() => {
      const { exercises, total } = store.getState().searchExercise;
      return exercises.length < (total ?? 0);
    }),
    exhaustMap(() =>
      defer(() => {
        const { exercises, foundBy = wantedQuery(store.getState()) } = store.getState().searchExercise;
        return ask(services, foundBy, exercises.length + 1);
      }).pipe(
        map(({ exercises }) => addExercisesSearch(exercises)),
        orFail(() => of(searchFailed('next'))),
        takeUntil(action$.pipe(ofAction(searchExercises, clearData))),
        startWithEndWith(showLoadMoreIndicator(true), showLoadMoreIndicator(false)),
      ),
    ),
  );

const open: AppEpic = (action$) =>
  action$.pipe(
    ofAction(openSearchExercise),
    mergeMap(() => [searchExercises(), navigateTo('ExerciseSearch', { transition: { type: 'slideVertical' } })]),
  );

/** Who has scrolled far down finds the same place again. */
const refresh: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(updateSearch),
    map(() => {
      const { exercises, loadMoreProgress } = store.getState().searchExercise;
      return searchExercises(exercises.length + (loadMoreProgress ? PAGE : 0));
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

export const exerciseSearchEpics = combineEpics(search, extend, open, refresh, type, choose, leave, chooserEpic);
