import { createAction } from '@reduxjs/toolkit';

/** The guide has been shown to this user. */
export const guideUpdate = createAction('GUIDE_UPDATE', (userID: number, guide: string) => ({
  payload: { userID, guide },
}));
/** The user has closed the last step of a guide. */
export const guideUpdateComplete = createAction('GUIDE_UPDATE_COMPLETE', (guide: string) => ({ payload: { guide } }));
