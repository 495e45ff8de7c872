import { createAction } from '@reduxjs/toolkit';

/** Opens the progress photos of a day. */
export const openPhoto = createAction('OPEN_PHOTO', (id: number, date: string, type: string, userID?: number) => ({
  payload: { id, date, type, userID },
}));
