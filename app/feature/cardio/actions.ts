import { createAction } from '@reduxjs/toolkit';
import type { EntryError } from '@/base/effects/entryErrors';
import type { MoveRequest } from '@/feature/calendar/actions';
import type { BrokenRecord } from '@/feature/summary/model';
import type { CardioEntry, CardioTargetDetail } from './model';

export const openCardio = createAction('OPEN_CARDIO', (id: number, clientID?: number) => ({
  payload: { id, clientID },
}));
/** Adds a session to each of these days, "YYYY-MM-DD". */
export const addCardio = createAction(
  'ADD_CARDIO',
  (dates: string[], exerciseId: number, targetDetail?: CardioTargetDetail) => ({
    payload: { dates, exerciseId, targetDetail },
  }),
);
export const deleteCardio = createAction('DELETE_CARDIO', (id: number, userID: number) => ({
  payload: { id, userID },
}));
export const moveCardio = createAction('MOVE_CARDIO', (item: Omit<MoveRequest, 'type' | 'date'>) => ({
  payload: { item },
}));
/** Leaves the entry's screen, and the client whose it was. */
export const closeCardio = createAction('CLOSE_CARDIO');
/** Loads it anew. One that was loaded before says whose it is. A quiet load disturbs nobody who is at it. */
export const updateCardio = createAction('UPDATE_CARDIO', (id: number, userID?: number, isQuiet = false) => ({
  payload: { id, userID, isQuiet },
}));
/** What follows a save, once it has been celebrated. */
export const postSave = createAction('POST_CARDIO_SAVE', (id: number) => ({ payload: { id } }));
type Stats = Record<'time' | 'distance' | 'level' | 'speed' | 'calories', string | null>;
export type SavedStats = Stats & { status: CardioEntry['status'] };
export const changeStatus = createAction('CHANGE_STATUS', (id: number, data: SavedStats) => ({
  payload: { id, data },
}));
/** It is still to be done: what was recorded goes. */
export const revertToScheduled = (id: number) =>
  changeStatus(id, { time: null, distance: null, level: null, speed: null, calories: null, status: 'scheduled' });
export const startWorkout = createAction('START_WORKOUT', (id: number, status: CardioEntry['status']) => ({
  payload: { id, status },
}));
export const saveInputData = createAction('SAVE_INPUT_DATA', (id: number, data: SavedStats) => ({
  payload: { id, data },
}));
export const updateTargetDetail = createAction(
  'UPDATE_CARDIO_TARGET_DETAIL',
  (id: number, data: CardioTargetDetail) => ({ payload: { id, data } }),
);

// What the effects store.

export const addCardioEntry = createAction<CardioEntry>('ADD_CARDIO_ENTRY');
export const deleteCardioEntry = createAction('DELETE_CARDIO_ENTRY', (id: number) => ({ payload: { id } }));
export const storeCardioError = createAction('STORE_CARDIO_ERROR', (id: number, error: EntryError) => ({
  payload: { id, error },
}));
export const brokenRecord = createAction<BrokenRecord>('BROKEN_RECORD');
export const removeRecords = createAction('REMOVE_RECORDS');
export const cardioMilestone = createAction('CARDIO_MILESTONE', (milestone: number | null = null) => ({
  payload: { milestone },
}));
export const removeMilestone = createAction('REMOVE_CARDIO_MILESTONE');
