import { act, fireEvent, screen } from '@testing-library/react-native';
import { showBusy } from '@/base/busy/actions';
import { pageEnded } from '@/base/pagedList/actions';
import { PortalHost } from '@/ui/components/overlay/portal';
import { renderWithStore } from '@/testing/render';
import { note } from '@/testing/notes';
import { trainerAccount, type StateParts } from '@/testing/state';
import { getFilteredNotes, getSearchedNotes, getTrainerNote, saveTrainerNote } from '../actions';
import { busyNotes, busyWorkoutNote } from '../model';
import { NotesPage } from './NotesPage';

const ANN = 21;
const WORKOUT = 5;
const own = note(8, { type: 'workout', attachTo: WORKOUT });
const byId = { [ANN]: { notes: [note(1), own], total: 2 } };

beforeEach(() => void jest.useFakeTimers());

function open(workoutID: number | null, notes: StateParts['notes']) {
  const page = (
    <>
      <NotesPage id={ANN} workoutID={workoutID} mode="POP_UP" />
      <PortalHost />
    </>
  );
  return renderWithStore(page, { user: trainerAccount, notes: { byId, ...notes } });
}

test('a workout without a note invites to write one, which is attached to it', () => {
  const { actions } = open(WORKOUT, {});
  fireEvent.press(screen.getByText(/^Tap here to add a private note/));
  fireEvent.changeText(screen.getByLabelText('Add Notes'), 'Slower');
  fireEvent.press(screen.getByRole('button', { name: 'Save' }));
  expect(actions.filter(saveTrainerNote.match)).toMatchObject([saveTrainerNote(null, ANN, WORKOUT, 'Slower', false)]);
});

test('a workout’s own note that did not come is not called missing', () => {
  const { actions, store } = open(WORKOUT, {});
  for (const isBusy of [true, false]) act(() => void store.dispatch(showBusy(busyWorkoutNote(WORKOUT), 1, isBusy)));
  expect(screen.queryByText(/^Tap here to add/)).toBeNull();
  fireEvent.press(screen.getByText(/Try again/));
  expect(actions.filter(getTrainerNote.match)).toHaveLength(2);
});

test('a workout’s own note stands apart from the others', () => {
  open(WORKOUT, { workoutNote: { [WORKOUT]: own } });
  expect(screen.getAllByText(/^Note \d/).map(({ props }) => props.children)).toEqual(['Note 8', 'Note 1']);
  expect(screen.queryByRole('button', { name: 'Add a note' })).toBeNull();
});

test('the filter of an earlier visit holds, and a list that did not come is not called empty', () => {
  const { actions, store } = open(null, { filter: ['pinned'] });
  expect(actions).toEqual([getFilteredNotes(ANN, null, 'pinned')]);
  act(() => void store.dispatch(pageEnded(busyNotes(ANN), 'first')));
  expect(screen.queryByText("No trainer's notes")).toBeNull();
  expect(screen.getByText('Unable to load')).toBeVisible();
  fireEvent.press(screen.getByRole('button', { name: /^retry$/i }));
  expect(actions.filter(getFilteredNotes.match)).toHaveLength(2);
});

test('a search that was left open on another page of notes does not hold here', () => {
  open(WORKOUT, { searchTerm: 'calf' });
  expect(screen.getByText(/^Tap here to add a private note/)).toBeVisible();
  expect(screen.getByText('Note 1')).toBeVisible();
});

test('a search that failed is tried again with what was typed', () => {
  const { actions, store } = open(null, {});
  fireEvent.press(screen.getByRole('button', { name: 'Search notes' }));
  fireEvent.changeText(screen.getByLabelText('Search Notes'), 'calf');
  act(() => void store.dispatch(pageEnded(busyNotes(ANN), 'first')));
  fireEvent.press(screen.getByText(/Try again/));
  const search = getSearchedNotes(ANN, null, 'calf');
  expect(actions.slice(-3)).toEqual([search, pageEnded(busyNotes(ANN), 'first'), search]);
});
