import { of, Subject, type Observable } from 'rxjs';
import { isBusy } from '@/base/busy/useIsBusy';
import { busyEpic } from '@/base/busy/whileBusy';
import { runEpics } from '@/testing/epics';
import { note } from '@/testing/notes';
import { trainerAccount } from '@/testing/state';
import * as actions from './actions';
import { trainerNotesEpic } from './epics';
import { busyNotes, getShownNotes, type NotesState, type TrainerNote } from './model';

const ANN = 21;
const WORKOUT = 5;
type Answer = Observable<{ trainerNotes: TrainerNote[]; total: number }>;
const list = (...notes: TrainerNote[]): Answer => of({ trainerNotes: notes, total: 20 });
const settle = () => jest.advanceTimersByTimeAsync(0);

function start(notes: Partial<NotesState> = {}, answer: (term?: string) => Answer = () => list(note(1))) {
  const getList$ = jest.fn((_id: number, term?: string, _filter?: string, _start?: number) => answer(term));
  const delete$ = jest.fn(() => of({}) as Observable<object>);
  const get$ = jest.fn(() => of(null as TrainerNote | null));
  const save$ = jest.fn(() => of({}));
  const add$ = jest.fn(() => of({}));
  const app = runEpics([busyEpic, trainerNotesEpic], {
    state: { user: trainerAccount, notes },
    services: { trainerNoteService: { getList$, delete$, get$, save$, add$ } },
  });
  const state = () => app.getState().notes;
  const isLoading = (client = ANN) => isBusy(app.getState(), busyNotes(client));
  const shown = () => getShownNotes(state(), ANN)?.notes.map(({ id }) => id);
  return { ...app, getList$, delete$, get$, save$, add$, state, shown, isLoading };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('what is typed quickly is searched for at last, and answers to older texts are dropped', async () => {
  const first = new Subject<{ trainerNotes: TrainerNote[]; total: number }>();
  const { dispatch, getList$, state, shown, isLoading } = start({}, (term) => (term === 'c' ? first : list(note(7))));
  for (const term of ['c', 'ca', 'cal', 'calf']) dispatch(actions.getSearchedNotes(ANN, null, term));
  expect(getList$).toHaveBeenCalledTimes(1);
  await jest.advanceTimersByTimeAsync(500);
  first.next({ trainerNotes: [note(1), note(2)], total: 2 });
  expect(getList$.mock.calls.map(([, term]) => term)).toEqual(['c', 'calf']);
  expect(shown()).toEqual([7]);
  expect(state()).toMatchObject({ searchTerm: 'calf' });
  expect(isLoading()).toBe(false);

  // A quick cancel leaves no results standing.
  dispatch(actions.getSearchedNotes(ANN, null, 'calf r'));
  dispatch(actions.getSearchedNotes(ANN, null, ''));
  await jest.advanceTimersByTimeAsync(500);
  expect(state()).toMatchObject({ searchTerm: '', searchListById: {} });
  expect(isLoading()).toBe(false);
});

test('no search goes on when its screen is closed', async () => {
  const answer = new Subject<{ trainerNotes: TrainerNote[]; total: number }>();
  const { dispatch, state, getList$, isLoading } = start({}, () => answer);
  dispatch(actions.getSearchedNotes(ANN, null, 'c'));
  dispatch(actions.getSearchedNotes(ANN, null, 'ca'));
  dispatch(actions.resetNoteSearch());
  answer.next({ trainerNotes: [note(1)], total: 1 });
  await jest.advanceTimersByTimeAsync(1000);
  expect(getList$).toHaveBeenCalledTimes(1);
  expect(state()).toMatchObject({ searchTerm: '' });
  expect(isLoading()).toBe(false);
});

test('a late deletion among one client’s notes breaks off no other’s, nor ends their indicator', async () => {
  const BOB = 22;
  const bobs = new Subject<{ trainerNotes: TrainerNote[]; total: number }>();
  const { dispatch, getList$, delete$, state, isLoading } = start();
  const answer = new Subject<object>();
  delete$.mockReturnValue(answer);
  dispatch(actions.deleteTrainerNote(1, ANN));
  await settle();
  getList$.mockReturnValueOnce(bobs);
  dispatch(actions.getTrainerNotes(BOB));
  answer.next({});
  answer.complete();
  await settle();
  expect([isLoading(ANN), isLoading(BOB)]).toEqual([false, true]);
  bobs.next({ trainerNotes: [note(7)], total: 1 });
  expect(state().byId[BOB]?.notes).toHaveLength(1);
});

test('a search that ends while a note is deleted does not come back', async () => {
  const found = { searchTerm: 'calf', searchListById: { [ANN]: { notes: [note(1)], total: 1 } } };
  const { dispatch, state, delete$ } = start(found);
  const answer = new Subject<object>();
  delete$.mockReturnValue(answer);
  dispatch(actions.deleteTrainerNote(1, ANN));
  await settle();
  dispatch(actions.resetNoteSearch());
  answer.next({});
  answer.complete();
  await jest.advanceTimersByTimeAsync(1000);
  expect(state().searchTerm).toBe('');
});

test('the next page continues the list on screen, unless that has begun anew', async () => {
  const answers: Subject<{ trainerNotes: TrainerNote[]; total: number }>[] = [];
  const found = { notes: [note(1), note(2)], total: 20 };
  const { dispatch, getList$, shown } = start({ filter: ['pinned'], searchListById: { [ANN]: found } }, () => {
    answers.push(new Subject());
    return answers.at(-1) as Answer;
  });
  dispatch(actions.getMoreTrainerNotes(ANN));
  dispatch(actions.getMoreTrainerNotes(ANN));
  await jest.advanceTimersByTimeAsync(500);
  expect(getList$.mock.calls).toEqual([[ANN, '', 'pinned', 2]]);
  dispatch(actions.updateSearchNoteListById(ANN, [note(9)], 20));
  answers[0]?.next({ trainerNotes: [note(3)], total: 20 });
  expect(shown()).toEqual([9]);
  dispatch(actions.getMoreTrainerNotes(ANN));
  await jest.advanceTimersByTimeAsync(500);
  answers[1]?.next({ trainerNotes: [note(9), note(3)], total: 20 });
  expect(shown()).toEqual([9, 3]);
});

test('without a filter the whole list shows, also when it was never loaded', async () => {
  const { dispatch, shown } = start({ filter: ['pinned'] });
  dispatch(actions.getFilteredNotes(ANN, null, ''));
  await settle();
  expect(shown()).toEqual([1]);
});

test.each<[string, (answer: Subject<object>) => void, TrainerNote | null]>([
  ['stands there again when it could not be deleted', (answer) => answer.error(new Error('refused')), note(8)],
  ['is gone', (answer) => answer.next({}), null],
])('a workout’s note %s', async (_name, end, left) => {
  const { dispatch, state, delete$, isLoading } = start({ workoutNote: { [WORKOUT]: note(8) } });
  const answer = new Subject<object>();
  delete$.mockReturnValue(answer);
  dispatch(actions.deleteTrainerNote(8, ANN, WORKOUT));
  await settle();
  expect(state()).toMatchObject({ workoutNote: { [WORKOUT]: null } });
  expect(isLoading()).toBe(true);
  end(answer);
  answer.complete();
  expect(state()).toMatchObject({ workoutNote: { [WORKOUT]: left } });
  expect(isLoading()).toBe(false);
});

test('a workout’s note is read again after a change, and changes among the client’s notes', async () => {
  const byId = { [ANN]: { notes: [note(1), note(8)], total: 2 } };
  const { dispatch, get$, add$, save$, state, shown } = start({ byId });
  get$.mockReturnValue(of(note(8, { content: 'New' })));
  dispatch(actions.saveTrainerNote(null, ANN, WORKOUT, 'New', false));
  await settle();
  expect(add$).toHaveBeenCalledWith(ANN, 'New', 'workout', WORKOUT, false);
  expect(state().workoutNote[WORKOUT]?.content).toBe('New');
  expect(state().byId[ANN]).toMatchObject({ notes: [{ id: 1 }, { id: 8, content: 'New' }], total: 2 });
  // An older one comes with its own page.
  dispatch(actions.updateWorkoutNote(note(30), ANN, WORKOUT));
  expect(shown()).toEqual([1, 8]);
  dispatch(actions.saveTrainerNote(8, ANN, null, 'New', true));
  await settle();
  expect(save$).toHaveBeenCalledWith(8, 'New', true);
  expect(shown()).toEqual([1]);
});
