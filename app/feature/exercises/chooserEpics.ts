import { concat, defer, exhaustMap, filter, map, merge, of, switchMap, takeUntil, takeWhile, timer } from 'rxjs';
import { ofAction } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import type { AppEpic } from '@/root/types';
import { insertSearchData, workoutBuilderData } from '@/feature/workoutBuilder/actions';
import type { BuilderSearch } from '@/feature/workoutBuilder/reducer';
import { selectChooser } from './chooserSelectors';
import { updateSearch } from './editorActions';
import { clearSearchData, searchExercise, workoutBuilderSearchLoadMore } from './chooserActions';

/** So long nothing may be typed before a search, in milliseconds. */
const PAUSE = 200;
const PAGE = 50;

const update = (search: Partial<BuilderSearch>) => workoutBuilderData({ search });

export const chooserEpic: AppEpic = (action$, store, { exerciseService }) => {
  const current = () => selectChooser(store.getState());
  const closed$ = action$.pipe(ofAction(clearSearchData, insertSearchData));
  const search = (
    phrase: string,
    start: number,
    toSearch: (page: number[], total: number) => Partial<BuilderSearch>,
    count = PAGE,
  ) =>
    defer(() => exerciseService.search$({ phrase, start, count })).pipe(
      map(({ data: { exercises, total } }) =>
        workoutBuilderData({
          search: {
            ...toSearch(
              exercises.map(({ id }) => id),
              total,
            ),
            phrase,
            failed: false,
          },
          exerciseCache: Object.fromEntries(exercises.map((exercise) => [exercise.id, exercise])),
        }),
      ),
      orFail(() => of(update({ failed: true }))),
    );
  return merge(
    action$.pipe(
      ofAction(searchExercise),
      switchMap(({ payload }) =>
        concat(
          timer(PAUSE).pipe(
            switchMap(() =>
              concat(
                of(update({ inProgress: true })),
                search(payload.phrase.trim(), 1, (data, total) => ({ data, total }), Math.max(payload.count, PAGE)),
              ),
            ),
            takeUntil(closed$),
          ),
          // Also after one that a newer search has replaced.
          of(update({ inProgress: false })),
        ),
      ),
    ),
    action$.pipe(
      ofAction(workoutBuilderSearchLoadMore),
      filter(() => {
        const { data, total = 0, inProgress } = current();
        return !inProgress && data !== null && data.length < total;
      }),
      exhaustMap(({ payload: { phrase } }) => {
        const shown = current().data ?? [];
        return concat(
          of(update({ loadMore: true })),
          search(phrase, shown.length + 1, (page) => ({ data: [...new Set([...shown, ...page])] })).pipe(
            // What a newer search has found stays.
            takeWhile(() => current().data === shown),
            takeUntil(merge(closed$, action$.pipe(ofAction(searchExercise)))),
          ),
          of(update({ loadMore: false })),
        );
      }),
    ),
    action$.pipe(
      ofAction(updateSearch),
      // Who has opened an exercise far down finds the same place again.
      map(() => searchExercise(current().phrase, current().data?.length)),
    ),
  );
};
