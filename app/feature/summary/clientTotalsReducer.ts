import { createReducer } from '@reduxjs/toolkit';
import { unitsChanged } from '@/core/actions';
import type { ClientSummary } from './model';
import { clientSummary, removeClientSummary, setClientSummaryProgress } from './clientTotalsActions';

export interface ClientSummaryState {
  /** Empty when none was loaded since the last one was removed. */
  summary: ClientSummary;
  inProgress: boolean;
}

const initialState: ClientSummaryState = { summary: {}, inProgress: false };

export const clientSummaryReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(clientSummary, (state, { payload }) => ({ ...state, summary: { ...payload } }))
    .addCase(removeClientSummary, () => initialState)
    .addCase(unitsChanged, () => initialState)
    .addCase(setClientSummaryProgress, (state, { payload }) => ({ ...state, ...payload })),
);
