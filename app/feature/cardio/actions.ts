import { createAction } from '@reduxjs/toolkit';
import type { MoveRequest } from '@/feature/calendar/actions';
import type { CardioTargetDetail } from './model';

export const openCardio = createAction('OPEN_CARDIO', (id: number, date?: string, clientID?: number) => ({
  payload: { id, date, clientID },
}));
/** Adds a session to each of these days, "YYYY-MM-DD". */
export const addCardio = createAction(
  'ADD_CARDIO',
  (dates: string[], exerciseId: number, targetDetail?: CardioTargetDetail) => ({
    payload: { dates, exerciseId, targetDetail },
  }),
);
export const deleteCardio = createAction('DELETE_CARDIO', (id: number) => ({ payload: { id } }));
export const moveCardio = createAction('MOVE_CARDIO', (item: Omit<MoveRequest, 'type' | 'date'>) => ({
  payload: { item },
}));
