import { createReducer } from '@reduxjs/toolkit';
import { appendPage } from '@/base/effects/appendPage';
import { changeEach } from '@/core/changeEach';
import * as actions from './actions';
import { PAGE, type NoteList, type NotesState, type TrainerNote } from './model';

const initialState: NotesState = {
  byId: {},
  searchListById: {},
  filter: [],
  searchTerm: '',
  workoutNote: {},
};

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
      // One that is not among the loaded notes comes with its page: added here, it would move the next page by one.
      const notes = state.byId[userID]?.notes ?? [];
      const place = notes.findIndex(({ id }) => id === trainerNote?.id);
      if (trainerNote && place >= 0) notes[place] = trainerNote;
    })
    .addCase(actions.updateNoteFilter, (state, { payload }) => ({ ...state, ...payload }))
    .addCase(actions.resetNoteFilter, (state) => ({ ...state, filter: [] }))
    .addCase(actions.updateNoteSearch, (state, { payload }) => ({ ...state, ...payload }))
    .addCase(actions.resetNoteSearch, (state) => ({ ...state, searchTerm: '' })),
);
