import { createReducer } from '@reduxjs/toolkit';
import { pageEnded } from './actions';
import type { PageName } from './loadPages';

/** By list: the page that did not come. */
export type FailedPagesState = Record<string, PageName>;

export const failedPagesReducer = createReducer<FailedPagesState>({}, (builder) =>
  builder.addCase(pageEnded, (state, { payload: { list, failed } }) => {
    if (failed) state[list] = failed;
    else delete state[list];
  }),
);
