import { createAction } from '@reduxjs/toolkit';
import type { EntryError } from '@/base/effects/entryErrors';
import type { MoveRequest, Opening } from '@/feature/calendar/actions';
import type { ItemOnDay } from '@/feature/calendar/model';
import type { BodyMeasures, BodyStatEntry } from './model';

interface BodyStatsOpening extends Opening {
  /** The form in place of what was measured. */
  route?: 'BodyStats';
  isCreatedFromGraph?: boolean;
}
/** Opens an entry, and loads it anew. */
export const openBodyStats = createAction<BodyStatsOpening>('OPEN_BODY_STATS');
/** Loads the entry anew. A quiet load disturbs nobody who is at it. */
export const updateBodyStatsByID = createAction(
  'UPDATE_BODY_STATS_BY_ID',
  (id: number, userID: number, isQuiet = false) => ({ payload: { id, userID, isQuiet } }),
);
interface FilledForm extends BodyStatEntry {
  /** What the form had got when it was saved: whatever the service has beside it comes from somebody else. */
  known: BodyMeasures;
  userID: number;
  isCreatedFromGraph: boolean;
}
export const saveBodyStats = createAction<FilledForm>('SAVE_BODY_STATS');
/** Schedules body stats on each of these days, "YYYY-MM-DD". */
export const addBodyStats = createAction('ADD_BODY_STATS', (dates: string[], userID: number) => ({
  payload: { dates, userID },
}));
/** Opens the body stats of a day, new ones if it has none. */
export const checkDateForBodystats = createAction('CHECK_BODY_STATS_BY_DATE', (date: string, userID: number) => ({
  payload: { date, userID },
}));
export const deleteBodyStats = createAction<Omit<ItemOnDay, 'type'>>('DELETE_BODY_STATS');
export const moveBodyStats = createAction<MoveRequest>('MOVE_BODY_STATS');

// What the effects store.

export const bodyStat = createAction<BodyStatEntry>('BODY_STAT');
/** The entry did not come. */
export const storeBodyStatError = createAction('STORE_BODYSTAT_ERROR', (id: number, error: EntryError) => ({
  payload: { id, error },
}));
export const bodyStatDeleted = createAction('BODY_STAT_DELETED', (id: number) => ({ payload: { id } }));
