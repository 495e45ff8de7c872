import { createAction } from '@reduxjs/toolkit';
import type { EntryError } from '@/base/effects/entryErrors';
import type { MoveRequest, Opening } from '@/feature/calendar/actions';
import type { ItemOnDay } from '@/feature/calendar/model';
import type { FmsAssessment, FmsEntries, FmsType } from './model';

export const openFMS = createAction<Opening>('OPEN_FMS');
const onDates = (dates: string[], userID: number) => ({ payload: { dates, userID } });
/** Schedules a movement screen on each of these days, "YYYY-MM-DD". */
export const addFMS = createAction('ADD_FMS', onDates);
/** Opens the movement screen of a day, a new one if it has none. */
export const checkDateForFms = createAction('CHECK_FMS_BY_DATE', (date: string, userID: number) => ({
  payload: { date, userID },
}));
const ofUser = (id: number, userID: number) => ({ payload: { id, userID } });
/** Loads it anew. */
export const updateFms = createAction('UPDATE_FMS', ofUser);
/** Saves what was entered. The other results stay as the service has them by then. */
export const saveFMS = createAction('SAVE_FMS', (record: FmsAssessment, entered: FmsEntries) => ({
  payload: { record, entered },
}));
export const deleteFMS = createAction<Pick<ItemOnDay, 'id'>>('DELETE_FMS');
export const moveFMS = createAction<MoveRequest>('MOVE_FMS');
/** A planned one will be done with the client's other set of tests. */
export const switchFMS = createAction('SWITCH_FMS', ofUser);
/** The client had no set of tests yet. */
export const updateFmsType = createAction('UPDATE_FMS_TYPE', (id: number, userID: number, type: FmsType) => ({
  payload: { id, userID, type },
}));

// What the effects store.

export const fms = createAction<FmsAssessment>('FMS');
export const fmsRemoved = createAction('FMS_REMOVED', (id: number) => ({ payload: { id } }));
/** It did not come. */
export const fmsFailed = createAction('FMS_FAILED', (id: number, error: EntryError) => ({ payload: { id, error } }));
