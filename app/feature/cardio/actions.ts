import { createAction } from '@reduxjs/toolkit';

export const openCardio = createAction('OPEN_CARDIO', (id: number, date?: string, clientID?: number) => ({
  payload: { id, date, clientID },
}));
