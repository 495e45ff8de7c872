import { createAction } from '@reduxjs/toolkit';
import type { MoveRequest } from '@/feature/calendar/actions';
import type { TransitionType } from '@/navigation/model';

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
export const deleteFMS = createAction('DELETE_FMS', (id: number) => ({ payload: { id } }));
export const moveFMS = createAction<MoveRequest>('MOVE_FMS');
