import { createReducer } from '@reduxjs/toolkit';
import { showBusy } from './actions';

/** By what was asked for: the work that is under way for it. */
export type BusyState = Record<string, number[]>;

export const busyReducer = createReducer<BusyState>({}, (builder) =>
  builder.addCase(showBusy, (state, { payload: { what, work, isBusy } }) => {
    const others = (state[what] ?? []).filter((other) => other !== work);
    if (isBusy || others.length > 0) state[what] = isBusy ? [...others, work] : others;
    else delete state[what];
  }),
);
