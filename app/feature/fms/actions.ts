import { createAction } from '@reduxjs/toolkit';
import type { MoveRequest } from '@/feature/calendar/actions';
import type { TransitionType } from '@/navigation/model';
import type { FmsAssessment, FmsType } from './model';

export const openFMS = createAction(
  'OPEN_FMS',
  (id: number, date?: string, transitionType?: TransitionType, isNavigatedFromGraph?: boolean) => ({
    payload: { id, date, transitionType, isNavigatedFromGraph },
  }),
);
/** Schedules a movement screen on each of these days, "YYYY-MM-DD". */
export const addFMS = createAction('ADD_FMS', (dates: string[]) => ({ payload: { dates } }));
/** Opens the movement screen of a day, a new one if it has none. */
export const checkDateForFms = createAction('CHECK_FMS_BY_DATE', (date: string) => ({ payload: { date } }));
/** Loads it anew. */
export const updateFms = createAction('UPDATE_FMS', (id: number) => ({ payload: { id } }));
/** Saves the results that it holds. */
export const saveFMS = createAction<FmsAssessment>('SAVE_FMS');
export const deleteFMS = createAction('DELETE_FMS', (id: number) => ({ payload: { id } }));
export const moveFMS = createAction<MoveRequest>('MOVE_FMS');
/** A planned one will be done with the client's other set of tests. */
export const switchFMS = createAction('SWITCH_FMS', (id: number) => ({ payload: { id } }));
/** The client had no set of tests yet. */
export const updateFmsType = createAction('UPDATE_FMS_TYPE', (id: number, type: FmsType) => ({
  payload: { id, type },
}));

// What the effects store.

export const fms = createAction<FmsAssessment>('FMS');
export const fmsRemoved = createAction('FMS_REMOVED', (id: number) => ({ payload: { id } }));
/** The service no longer has it. */
export const fmsNotFound = createAction('FMS_NOT_FOUND', (id: number) => ({ payload: { id } }));
export const fmsInProgress = createAction('FMS_INPROGRESS', (inProgress: boolean) => ({ payload: { inProgress } }));
