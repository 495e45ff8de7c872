import { storedClientList } from '@/feature/clients/listReducer';
import { storedPicker } from '@/feature/clientPicker/reducer';
import { storedTrainers } from '@/feature/trainers/reducer';
import { storedSearch } from '@/feature/exercises/searchReducer';
import { storedImport } from '@/feature/masterImport/reducer';
import { storedNotes } from '@/feature/notes/reducer';
import { storedPrograms } from '@/feature/programs/reducer';
import { storedWorkouts } from '@/feature/workout/reducer';
import { storedBuilder } from '@/feature/workoutBuilder/reducer';
import { storedDefinitions } from '@/feature/workoutDef/reducer';
import { buildRootReducer } from './slices';

const ROWS = Array.from({ length: 3000 }, (_, id) => ({ id, name: `Row ${id}`, text: 'x'.repeat(200) }));
const byId = Object.fromEntries(ROWS.map((row) => [row.id, row]));
const state = buildRootReducer()(undefined, { type: 'START' });
/** The list, as if its last page had been loaded. */
const full = ROWS as never[];

test.each<[string, object]>([
  ['found clients', storedClientList({ ...state.clientList, searchList: full })],
  ['people of a picker', storedPicker({ ...state.clientPicker, clients: full })],
  ['trainers', storedTrainers({ ...state.userTrainers, data: full, byLocation: { 11: { data: full, total: 3000 } } })],
  ['the exercise library', storedSearch({ ...state.searchExercise, exercises: full })],
  ['notes', storedNotes({ ...state.notes, byId: { 201: { notes: full, total: 3000 } } })],
  [
    'workouts of a program',
    storedPrograms({ ...state.program, workoutList: { 1: { workoutList: full, total: 3000 } } }),
  ],
  [
    'workouts to import',
    storedImport({
      importWorkout: {
        ...state.videoWorkout.importWorkout,
        workoutsByType: { mine: { workoutList: full, total: 3000 } },
      },
    }),
  ],
  ['exercises found for a workout', storedBuilder({ ...state.workoutBuilder, exerciseCache: byId as never })],
  ['opened definitions', storedDefinitions({ ...state.workoutDef, data: byId as never }, new Set())],
])('of %s only the first page is stored', (_, stored) => {
  expect(JSON.stringify(stored).length).toBeLessThan(40_000);
});

test('of opened workouts the latest are stored, and each that is tracked or open', () => {
  const on = (date: string) => [{ date }] as never;
  const days = Array.from({ length: 400 }, (_, day) => new Date(Date.UTC(2024, 0, day)).toISOString().slice(0, 10));
  // The latest day has the lowest id.
  const data = Object.fromEntries(days.toReversed().map((date, index) => [index + 1, on(date)]));
  const stored = storedWorkouts({ ...state.workout, data, edit: { 390: on('2024-01-10') } }, new Set(['380']));
  const ids = Object.keys(stored.data ?? {}).map(Number);
  expect(ids).toHaveLength(52);
  expect(ids).toEqual(expect.arrayContaining([1, 2, 50, 380, 390]));
  expect(stored.edit).toHaveProperty('390');
});
