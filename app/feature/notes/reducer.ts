import { createReducer } from '@reduxjs/toolkit';
import { appendPage } from '@/base/effects/appendPage';
import { changeEach } from '@/core/changeEach';
import * as actions from './actions';
import type { NoteList, NotesState, TrainerNote } from './model';

const initialState: NotesState = {
  byId: {},
  searchListById: {},
  filter: [],
  isLoading: false,
  isSingleNoteLoading: false,
  searchTerm: '',
  workoutNote: {},
};

const PAGE = 10;

/** The filter outlives a restart. A search does not: its text would stand in no field. Further pages load anew. */
export const storedNotes = ({ byId, filter, workoutNote }: NotesState): Partial<NotesState> => ({
  byId: changeEach(byId, ({ notes, total }) => ({ notes: notes.slice(0, PAGE), total })),
  filter,
  workoutNote,
});

const extend = (list: NoteList | undefined, data: TrainerNote[], total: number): NoteList => ({
  notes: appendPage(list?.notes ?? [], data),
  total,
});

/** A workout's own note is among the client's notes, too. */
function withNote(list: NoteList | undefined, note: TrainerNote): NoteList {
  if (!list) return { notes: [note], total: 1 };
  const isKnown = list.notes.some(({ id }) => id === note.id);
  const notes = isKnown ? list.notes.map((old) => (old.id === note.id ? note : old)) : [...list.notes, note];
  return { ...list, notes };
}

export const notesReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(actions.updateNotes, (state, { payload: { id, data, total } }) => {
      state.byId[id] = { notes: data, total };
    })
    .addCase(actions.appendNotes, (state, { payload: { id, data, total } }) => {
      state.byId[id] = extend(state.byId[id], data, total);
    })
    .addCase(actions.updateSearchNoteListById, (state, { payload: { id, data, total } }) => {
      state.searchListById[id] = { notes: data, total };
    })
    .addCase(actions.appendSearchNoteListById, (state, { payload: { id, data, total } }) => {
      state.searchListById[id] = extend(state.searchListById[id], data, total);
    })
    .addCase(actions.cleanSearchNoteListById, (state, { payload }) => {
      delete state.searchListById[payload.id];
    })
    .addCase(actions.updateWorkoutNote, (state, { payload: { trainerNote, userID, attachTo } }) => {
      state.workoutNote[attachTo] = trainerNote;
      if (trainerNote) state.byId[userID] = withNote(state.byId[userID], trainerNote);
    })
    .addCase(actions.updateNoteFilter, (state, { payload }) => ({ ...state, ...payload }))
    .addCase(actions.resetNoteFilter, (state) => ({ ...state, filter: [] }))
    .addCase(actions.updateNoteSearch, (state, { payload }) => ({ ...state, ...payload }))
    .addCase(actions.resetNoteSearch, (state) => ({ ...state, searchTerm: '' }))
    .addCase(actions.toggleLoading, (state, { payload }) => ({ ...state, ...payload }))
    .addCase(actions.singleNoteToggleLoading, (state, { payload }) => ({ ...state, ...payload })),
);
