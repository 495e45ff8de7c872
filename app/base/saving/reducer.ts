import { createReducer } from '@reduxjs/toolkit';
import { saveProgress } from './actions';

/** By the id of the form that waits: its save is under way, or has succeeded. */
export type SavingState = Record<string, 'sent' | 'saved'>;

export const savingReducer = createReducer<SavingState>({}, (builder) =>
  builder.addCase(saveProgress, (state, { payload: { id, step } }) => {
    if (step === null) delete state[id];
    // A form that was left meanwhile waits no more.
    else if (step === 'sent' || state[id]) state[id] = step;
  }),
);
