import { NEVER, of, Subject, throwError } from 'rxjs';
import { busyEpic } from '@/base/busy/whileBusy';
import { pagesOf } from '@/base/pagedList/usePages';
import { runEpics } from '@/testing/epics';
import { clearSearchData, searchExercise, selectSearchExercise, workoutBuilderSearchLoadMore } from './chooserActions';
import { chooserEpic } from './chooserEpics';
import { EXERCISE_CHOICE, selectChosenExercises } from './chooserSelectors';
import { updateSearch } from './editorActions';
import { updateExercise } from './searchActions';

jest.useFakeTimers();

const page = (from: number, to: number, total = 120) => ({
  data: {
    exercises: Array.from({ length: to - from + 1 }, (_, i) => ({
      id: from + i,
      name: `Exercise ${from + i}`,
      recordType: 'strength' as const,
    })),
    total,
  },
});

function run(search$: jest.Mock) {
  const { dispatch, getState } = runEpics([busyEpic, chooserEpic], { services: { exerciseService: { search$ } } });
  const pages = () => pagesOf(getState(), EXERCISE_CHOICE);
  return { dispatch, pages, search: () => getState().workoutBuilder.search, getState };
}

test('typing searches once for the last phrase, and pages follow until all are there', () => {
  const search$ = jest.fn(({ start }: { start: number }) => of(page(start, Math.min(start + 49, 120))));
  const { dispatch, search, pages } = run(search$);
  for (const phrase of ['s', 'sq', ' squ ']) dispatch(searchExercise(phrase));
  jest.advanceTimersByTime(200);
  for (let i = 0; i < 4; i += 1) dispatch(workoutBuilderSearchLoadMore('squ'));
  expect(search$.mock.calls.map(([query]) => query)).toEqual(
    [1, 51, 101].map((start) => ({ phrase: 'squ', start, count: 50 })),
  );
  expect(search()).toMatchObject({ phrase: 'squ', total: 120 });
  expect(pages()).toEqual({ loading: null, failed: null });
  expect(search().data).toHaveLength(120);
});

test('a page of an earlier phrase, or one that comes after the search was closed, is dropped', () => {
  const late = new Subject();
  const search$ = jest
    .fn()
    .mockReturnValueOnce(of(page(1, 50)))
    .mockReturnValueOnce(late);
  const { dispatch, search, pages } = run(search$.mockReturnValue(NEVER));
  const open = () => {
    dispatch(searchExercise(''));
    jest.advanceTimersByTime(200);
  };
  open();
  dispatch(workoutBuilderSearchLoadMore(''));
  dispatch(searchExercise('row'));
  late.next(page(51, 100));
  expect(search().data).toHaveLength(50);
  expect(pages().loading).toBeNull();
  jest.advanceTimersByTime(200);
  expect(pages().loading).toBe('first');
  dispatch(clearSearchData());
  expect([search().phrase, pages().loading]).toEqual(['', null]);
});

test('a list that is empty yet asks for more while somebody types: their phrase is found all the same', () => {
  const search$ = jest.fn(() => NEVER);
  const { dispatch } = run(search$);
  dispatch(searchExercise(''));
  jest.advanceTimersByTime(200);
  dispatch(searchExercise('row'));
  dispatch(workoutBuilderSearchLoadMore(''));
  jest.advanceTimersByTime(200);
  expect(search$).toHaveBeenLastCalledWith({ phrase: 'row', start: 1, count: 50 });
});

test('an exercise that is saved late does not bring back the phrase before the one that is being searched', () => {
  const search$ = jest.fn(() => NEVER);
  const { dispatch } = run(search$.mockReturnValueOnce(of(page(1, 2, 2)) as never));
  for (const phrase of ['wall', 'plank']) {
    dispatch(searchExercise(phrase));
    jest.advanceTimersByTime(200);
  }
  dispatch(updateSearch());
  jest.advanceTimersByTime(200);
  expect(search$).toHaveBeenLastCalledWith({ phrase: 'plank', start: 1, count: 50 });
  dispatch(clearSearchData());
  dispatch(updateSearch());
  jest.advanceTimersByTime(200);
  expect(search$).toHaveBeenLastCalledWith({ phrase: '', start: 1, count: 50 });
});

test('a failed search leaves what was found before', () => {
  const { dispatch, search, pages } = run(jest.fn(() => throwError(() => new Error('offline'))));
  dispatch(searchExercise('row'));
  jest.advanceTimersByTime(200);
  expect(search().data).toBeNull();
  expect(pages()).toEqual({ loading: null, failed: 'first' });
});

test('an exercise that was renamed after it was chosen comes under its new name', () => {
  const { dispatch, getState } = run(jest.fn(() => of(page(1, 2, 2))));
  dispatch(searchExercise('exercise'));
  jest.advanceTimersByTime(200);
  dispatch(selectSearchExercise(2));
  dispatch(updateExercise(2, { name: 'Pier Sprint' }));
  expect(selectChosenExercises(getState().workoutBuilder)).toMatchObject([{ id: 2, name: 'Pier Sprint' }]);
});

test('one of several is chosen and given back, the only one is replaced', () => {
  const { dispatch, search } = run(jest.fn());
  const choose = (...choices: Parameters<typeof selectSearchExercise>[]) => {
    for (const choice of choices) dispatch(selectSearchExercise(...choice));
    return search().selected;
  };
  expect(choose([5], [3], [5], [7])).toEqual([3, 7]);
  expect(choose([4, true], [4, true])).toEqual([4]);
});
