import { NEVER, of, Subject, throwError } from 'rxjs';
import { busyEpic } from '@/base/busy/whileBusy';
import { pagesOf } from '@/base/pagedList/usePages';
import { cancelUpload, clearData } from '@/core/actions';
import { uploaderEpic } from '@/feature/files/uploaderEpic';
import { setConnection } from '@/platform/connectivity/index.scripted';
import { runEpics } from '@/testing/epics';
import { refusal } from '@/testing/refusal';
import {
  addNewExercise,
  convertExerciseVideo,
  openEditExercise,
  openNewExercise,
  saveExistingExercise,
  updateSearch,
  updateTag,
} from './editorActions';
import { manageExerciseEpics } from './editorEpics';
import { loadMore, searchExercises, updateExercisesSearch, updateFilter, updatePhrase } from './searchActions';
import { exerciseSearchEpics } from './searchEpics';
import { LIBRARY } from './searchReducer';

jest.useFakeTimers();

/** What answers at once has answered. */
const settle = () => jest.advanceTimersByTimeAsync(1);
const exercise = (id: number, name = `Exercise ${id}`) => ({ id, name, recordType: 'strength' as const });
const page = (from: number, total = 60) => ({
  data: { exercises: Array.from({ length: Math.min(50, total - from + 1) }, (_, i) => exercise(from + i)), total },
});

function start(exerciseService: Record<string, jest.Mock>, uploadVideoService: Record<string, jest.Mock> = {}) {
  const search$ = jest.fn(({ start: from }: { start: number }) => of(page(from)));
  const service = { search$, ...exerciseService };
  const app = runEpics([busyEpic, uploaderEpic, manageExerciseEpics, exerciseSearchEpics], {
    services: { exerciseService: service, uploadVideoService } as never,
  });
  return {
    ...app,
    search$: service.search$ as jest.Mock,
    found: () => app.getState().searchExercise,
    pages: () => pagesOf(app.getState(), LIBRARY),
    edited: () => app.getState().manageExercise.currentExercise,
  };
}

afterEach(() => setConnection({ type: 'wifi' }));

describe('the search', () => {
  test('asks for the phrase once it is typed, with all filters, and then page by page', async () => {
    const { dispatch, found, pages, search$ } = start({});
    dispatch(updateFilter('filters', 'movement', 'mobility'));
    dispatch(updateFilter('sortBy', 'sortBy', 'dateAdded', true));
    for (const phrase of ['s', 'sq']) dispatch(updatePhrase(phrase));
    expect(search$).not.toHaveBeenCalled();
    await jest.advanceTimersByTimeAsync(500);
    for (let i = 0; i < 3; i += 1) dispatch(loadMore());
    expect(search$.mock.calls).toMatchObject([
      [{ phrase: 'sq', filters: { movement: ['mobility'], source: [] }, sortBy: 'dateAdded', start: 1 }],
      [{ start: 51 }],
    ]);
    expect(found()).toMatchObject({ total: 60, exercises: { length: 60 } });
    expect(pages()).toEqual({ loading: null, failed: null });
  });

  test('shows the answer to the latest search, and no page of an earlier one', async () => {
    const late = new Subject();
    const { dispatch, found, pages, search$ } = start({});
    dispatch(searchExercises());
    await settle();
    search$.mockReturnValueOnce(late);
    dispatch(loadMore());
    search$.mockReturnValueOnce(NEVER);
    dispatch(searchExercises());
    await settle();
    late.next(page(51));
    expect([found().exercises.length, pages().loading]).toEqual([50, 'first']);
    // Without a connection the one on its way is given up, too.
    setConnection({ type: 'none' });
    dispatch(updateFilter('filters', 'level', 'beginner'));
    dispatch(searchExercises());
    await settle();
    expect(pages()).toEqual({ loading: null, failed: 'first' });
  });

  test('goes on by the filters that the rows were found by, and keeps its length when an exercise has changed', async () => {
    const { dispatch, found, pages, search$ } = start({});
    dispatch(searchExercises());
    await settle();
    dispatch(updateFilter('filters', 'level', 'beginner'));
    dispatch(loadMore());
    expect(search$).toHaveBeenLastCalledWith(
      expect.objectContaining({ filters: expect.objectContaining({ level: [] }) }),
    );
    dispatch(updateSearch());
    await settle();
    expect(search$).toHaveBeenLastCalledWith(expect.objectContaining({ start: 1, count: 60 }));
    dispatch(searchExercises());
    dispatch(clearData());
    await settle();
    expect(found()).toMatchObject({ exercises: [], filters: { level: [] } });
    expect(pages().loading).toBeNull();
  });

  test('that failed keeps what was found, and says so', async () => {
    const { dispatch, found, pages, search$ } = start({});
    dispatch(searchExercises());
    await settle();
    search$.mockReturnValueOnce(throwError(() => new Error('offline')));
    dispatch(searchExercises());
    await settle();
    expect([found().exercises.length, pages().failed]).toEqual([50, 'first']);
  });
});

describe('the editor', () => {
  test('shows what the list knows, and takes only answers for the open exercise', () => {
    const answers: Record<number, Subject<unknown>> = { 1: new Subject(), 2: new Subject() };
    const { dispatch, edited, getState } = start({ get$: jest.fn((id: number) => answers[id]) });
    dispatch(updateExercisesSearch([exercise(1, 'Squat')], 1));
    dispatch(openEditExercise(1));
    expect(edited().name).toBe('Squat');
    dispatch(openEditExercise(2));
    answers[2]?.next({ data: { ...exercise(2, 'Row'), tags: [{ type: 'level', name: 'beginner' }] } });
    answers[1]?.next({ data: exercise(1, 'Squat') });
    answers[1]?.complete();
    expect(edited()).toMatchObject({ id: 2, name: 'Row', tags: { level: 'beginner', mainMuscle: [] } });
    expect(Object.keys(getState().busy)).toEqual(['exercise 2']);
  });

  test('holds a saved change even if the exercise cannot be loaded again; a refused one changes nothing', async () => {
    const set$ = jest.fn(() => of({}));
    const { dispatch, edited, found, types } = start({
      set$,
      get$: jest.fn(() => throwError(() => new Error('offline'))),
    });
    dispatch(updateExercisesSearch([exercise(1, 'Squat')], 1));
    dispatch(openEditExercise(1));
    dispatch(saveExistingExercise(1, { name: 'Deep Squat' }));
    await settle();
    expect([edited().name, found().exercises[0]?.name]).toEqual(['Deep Squat', 'Deep Squat']);
    set$.mockReturnValueOnce(throwError(() => refusal({ code: 20, message: 'Taken' })));
    dispatch(saveExistingExercise(1, { name: 'Row' }));
    await settle();
    expect([edited().name, types().at(-2)]).toEqual(['Deep Squat', 'SHOW_INFO']);
  });

  test('adds an exercise once, and then queues its video', async () => {
    const added = new Subject();
    const add$ = jest.fn(() => added);
    const { dispatch, edited, getState } = start({ add$ }, { getVideoUploadUrl$: jest.fn(() => NEVER) });
    dispatch(openNewExercise('Wall Drill', { uri: 'file:///a.mp4' }));
    dispatch(updateTag('level', 'advanced', true));
    // The video counts before its still is made.
    const { name, description, recordType, fileInfo } = edited();
    expect([fileInfo?.uri, edited().tags.level]).toEqual(['file:///a.mp4', 'advanced']);
    for (let i = 0; i < 2; i += 1) dispatch(addNewExercise({ name, description, recordType, fileInfo, tags: [] }));
    await settle();
    added.next({ id: 9 });
    await settle();
    expect(add$).toHaveBeenCalledTimes(1);
    expect(getState().uploader.queue).toMatchObject([{ type: 'exerciseVideo', exerciseId: 9 }]);
  });

  test('the still of a video that was given up does not come with the next exercise', async () => {
    const { dispatch, edited } = start({});
    dispatch(openNewExercise('Wall Drill', { uri: 'file:///a.mp4' }));
    dispatch(openNewExercise('Blank'));
    await settle();
    expect(edited().fileInfo).toEqual({});
  });

  test('a video that was sent is being worked on, also when the service cannot be asked', async () => {
    const offline = throwError(() => new Error('offline'));
    const { dispatch, edited, getState } = start(
      {
        get$: jest
          .fn()
          .mockReturnValueOnce(of({ data: { exercise: exercise(1) } }))
          .mockReturnValue(offline),
      },
      {
        getVideoUploadUrl$: jest.fn(() => of({ data: { id: 5, uploadUrl: '/put' } })),
        uploadVideo$: jest.fn(() => of({})),
        finishVideoUpload$: jest.fn(() => of({})),
      },
    );
    dispatch(openEditExercise(1));
    dispatch(convertExerciseVideo({ uri: 'file:///1.mp4' }, 1));
    await settle();
    expect([getState().uploader.queue, edited().media?.status]).toEqual([[], 'processing']);
  });

  test('a video stops only when it is cancelled itself', async () => {
    const { dispatch, getState } = start({}, { getVideoUploadUrl$: jest.fn(() => NEVER) });
    for (const id of [1, 2]) dispatch(convertExerciseVideo({ uri: `file:///${id}.mp4` }, id));
    await settle();
    const { queue } = getState().uploader;
    dispatch(cancelUpload({ id: queue[1]!.id }));
    expect(getState().uploader.inProgressItem.exerciseId).toBe(1);
    dispatch(cancelUpload({ id: queue[0]!.id }));
    expect(getState().uploader).toMatchObject({ queue: [], inProgressItem: { id: -1 } });
  });
});
