import { createAction } from '@reduxjs/toolkit';
import type { EntryError } from '@/base/effects/entryErrors';
import type { MoveRequest } from '@/feature/calendar/actions';
import type { TransitionType } from '@/navigation/model';
import type { BodyStatEntry } from './model';

/** Opens an entry, or with its route the form, and loads it anew. */
export const openBodyStats = createAction(
  'OPEN_BODY_STATS',
  (
    id: number,
    date?: string,
    transitionType?: TransitionType,
    isNavigatedFromGraph?: boolean,
    userID?: number,
    route?: 'BodyStats' | 'BodyStatsInfo',
    isCreatedFromGraph?: boolean,
  ) => ({ payload: { id, date, transitionType, isNavigatedFromGraph, userID, route, isCreatedFromGraph } }),
);
export const closeBodyStats = createAction('CLOSE_BODY_STATS');
/** Loads the entry anew. */
export const updateBodyStatsByID = createAction('UPDATE_BODY_STATS_BY_ID', (id: number) => ({ payload: { id } }));
export const saveBodyStats = createAction<BodyStatEntry & { isCreatedFromGraph: boolean }>('SAVE_BODY_STATS');
/** Schedules body stats on each of these days, "YYYY-MM-DD". */
export const addBodyStats = createAction('ADD_BODY_STATS', (dates: string[]) => ({ payload: { dates } }));
/** Opens the body stats of a day, new ones if it has none. */
export const checkDateForBodystats = createAction('CHECK_BODY_STATS_BY_DATE', (date: string) => ({
  payload: { date },
}));
export const deleteBodyStats = createAction('DELETE_BODY_STATS', (id: number, date: string) => ({
  payload: { id, date },
}));
export const moveBodyStats = createAction<MoveRequest>('MOVE_BODY_STATS');

// What the effects store.

/** A request begins, or ends. */
export const showActivityIndicator = createAction('BODYSTATS_PROGRESS', (inProgress: boolean) => ({
  payload: { inProgress },
}));
export const bodyStat = createAction<BodyStatEntry>('BODY_STAT');
/** The entry did not come. */
export const storeBodyStatError = createAction('STORE_BODYSTAT_ERROR', (id: number, error: EntryError) => ({
  payload: { id, error },
}));
export const bodyStatDeleted = createAction('BODY_STAT_DELETED', (id: number) => ({ payload: { id } }));
