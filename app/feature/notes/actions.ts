import { createAction } from '@reduxjs/toolkit';
import type { TransitionType } from '@/navigation/model';
import type { NoteFilter, TrainerNote } from './model';

// Things to do. `attachTo` is the daily workout whose notes are open.

type Workout = number | null;

/** Loads the client's newest notes. Nobody is told when a quiet load fails. */
export const getTrainerNotes = createAction('TRAINER_NOTE_GET_LIST', (id: number, isQuiet = false) => ({
  payload: { id, isQuiet },
}));
/** Shows the notes about a client, or about one daily workout of the client. */
export const openTrainerNote = createAction(
  'TRAINER_NOTE_OPEN',
  (id: number, attachTo?: Workout, transitionType?: TransitionType) => ({ payload: { id, attachTo, transitionType } }),
);
export const openTrainerNoteFilter = createAction('TRAINER_NOTE_OPEN_FILTER', (id: number, attachTo?: Workout) => ({
  payload: { id, attachTo },
}));
/** Without a filter the list is whole again. */
export const getFilteredNotes = createAction(
  'TRAINER_NOTE_GET_FILTERED_NOTE',
  (id: number, attachTo?: Workout, filter?: NoteFilter | '') => ({ payload: { id, attachTo, filter } }),
);
/** Without `noteID` it is a new note. */
export const saveTrainerNote = createAction(
  'TRAINER_NOTE_SAVE_NOTE',
  (
    noteID: number | null | undefined,
    userID: number,
    attachTo: Workout | undefined,
    content: string,
    injury: boolean,
  ) => ({
    payload: { noteID, userID, attachTo, content, injury },
  }),
);
export const deleteTrainerNote = createAction(
  'TRAINER_NOTE_DELETE',
  (id: number, userID: number, attachTo?: Workout) => ({ payload: { id, userID, attachTo } }),
);
/** Loads the next notes of the list on screen. */
export const getMoreTrainerNotes = createAction('TRAINER_NOTE_LOAD_MORE', (userID: number) => ({
  payload: { userID },
}));
export const getSearchedNotes = createAction(
  'TRAINER_NOTE_GET_SEARCHED_NOTE',
  (userID: number, attachTo: Workout | undefined, searchTerm: string) => ({
    payload: { userID, attachTo, searchTerm },
  }),
);
/** Loads the note of a daily workout. */
export const getTrainerNote = createAction('TRAINER_NOTE_GET', (userID: number, type: string, attachTo: number) => ({
  payload: { userID, type, attachTo },
}));

// What is kept

const withList = (id: number, data: TrainerNote[], total: number) => ({ payload: { id, data, total } });
export const updateNotes = createAction('UPDATE_NOTES', withList);
export const appendNotes = createAction('APPEND_NOTES', withList);
export const updateSearchNoteListById = createAction('NOTES_UPDATE_SEARCH_LIST_BY_ID', withList);
export const appendSearchNoteListById = createAction('NOTES_APPEND_SEARCH_LIST_BY_ID', withList);
export const cleanSearchNoteListById = createAction('NOTES_CLEAN_SEARCH_LIST_BY_ID', (id: number) => ({
  payload: { id },
}));
export const updateNoteFilter = createAction('NOTES_UPDATE_FILTER', (filter: NoteFilter[]) => ({
  payload: { filter },
}));
export const resetNoteFilter = createAction('NOTES_RESET_FILTER');
export const updateNoteSearch = createAction('NOTES_UPDATE_SEARCH', (searchTerm: string) => ({
  payload: { searchTerm },
}));
export const resetNoteSearch = createAction('NOTES_RESET_SEARCH');
/** Null: the workout has no note. */
export const updateWorkoutNote = createAction(
  'UPDATE_WORKOUT_NOTE',
  (trainerNote: TrainerNote | null, userID: number, attachTo: number) => ({
    payload: { trainerNote, userID, attachTo },
  }),
);
