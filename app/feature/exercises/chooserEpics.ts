import { map, startWith, withLatestFrom } from 'rxjs';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { loadPages } from '@/base/pagedList/loadPages';
import { buildersOpen, insertSearchData, workoutBuilderData } from '@/feature/workoutBuilder/actions';
import type { AppEpic } from '@/root/types';
import { clearSearchData, searchExercise, workoutBuilderSearchLoadMore } from './chooserActions';
import { EXERCISE_CHOICE, selectChooser } from './chooserSelectors';
import { updateSearch } from './editorActions';

/** So long nothing may be typed before a search, in milliseconds. */
const PAUSE = 200;
const PAGE = 50;
/** The search ends with these, or another one shows. */
const LEAVING = [clearSearchData, insertSearchData, buildersOpen] as const;

const findExercises = loadPages({
  on: [searchExercise, workoutBuilderSearchLoadMore],
  stopOn: LEAVING,
  name: () => EXERCISE_CHOICE,
  wish: (action, state, isLoading) => {
    const { phrase } = action.payload;
    if (searchExercise.match(action)) {
      const { count } = action.payload;
      const length = Math.max(count, PAGE);
      return { query: phrase.trim(), start: 0, count: length, pause: PAUSE, isChanged: count > 0 };
    }
    // What is typed breaks off the page before it, and the list asks for that one again.
    if (isLoading) return null;
    const { data, total = 0 } = selectChooser(state);
    // Another builder may have been opened above before anything was found.
    if (!data) return { query: phrase, start: 0, count: PAGE, pause: PAUSE };
    return data.length >= total ? null : { query: phrase, start: data.length, count: PAGE };
  },
  ask: ({ query: phrase, start, count }, { exerciseService }) =>
    exerciseService.search$({ phrase, start: start + 1, count }),
  arrived: ({ data: { exercises, total } }, { query: phrase, start }, state) => {
    const shown = (start > 0 && selectChooser(state).data) || [];
    const data = [...new Set([...shown, ...exercises.map(({ id }) => id)])];
    return [
      workoutBuilderData({
        search: { data, total, phrase },
        exerciseCache: Object.fromEntries(exercises.map((exercise) => [exercise.id, exercise])),
      }),
    ];
  },
});

/** Who has opened an exercise far down finds the same place again, and who types on by then what was typed. */
const refresh: AppEpic = (action$, store) => {
  const typed$ = action$.pipe(
    ofAction(searchExercise, ...LEAVING),
    map((action) => (searchExercise.match(action) ? action.payload.phrase : null)),
    startWith(null),
  );
  return action$.pipe(
    ofAction(updateSearch),
    withLatestFrom(typed$),
    map(([, typed]) => {
      const { phrase, data } = selectChooser(store.getState());
      return searchExercise(typed ?? phrase, data?.length);
    }),
  );
};

export const chooserEpic = combineEpics(findExercises, refresh);
