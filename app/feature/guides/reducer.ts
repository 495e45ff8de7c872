import { createReducer } from '@reduxjs/toolkit';
import { guideUpdate } from './actions';

/** By user, then by guide: false once it was shown. Kept at sign-out, so that nobody sees a guide again. */
export type GuideState = Record<number, Record<string, false>>;

export const guideReducer = createReducer<GuideState>({}, (builder) =>
  builder.addCase(guideUpdate, (state, { payload: { userID, guide } }) => {
    state[userID] = { ...state[userID], [guide]: false };
  }),
);
