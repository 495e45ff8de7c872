import { createReducer } from '@reduxjs/toolkit';
import { saveSessionUser } from '@/base/session/actions';
import { unitsChanged } from '@/core/actions';
import { fms, fmsInProgress, fmsNotFound, fmsRemoved } from './actions';
import type { FmsAssessment } from './model';

export interface FmsState {
  /** All that were loaded, of any client. */
  byId: Record<string, FmsAssessment>;
  /** Those that turned out to be deleted elsewhere. */
  notFound: number[];
  inProgress: boolean;
}
const initialState: FmsState = { byId: {}, notFound: [], inProgress: false };

export const fmsReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(fms, (state, { payload }) => {
      state.byId[payload.id] = payload;
      state.notFound = state.notFound.filter((id) => id !== payload.id);
    })
    .addCase(unitsChanged, (state) => {
      state.byId = {};
    })
    .addCase(fmsRemoved, (state, { payload: { id } }) => {
      delete state.byId[id];
    })
    .addCase(fmsNotFound, (state, { payload: { id } }) => {
      delete state.byId[id];
      state.notFound = [...state.notFound.filter((other) => other !== id), id];
    })
    .addCase(fmsInProgress, (state, { payload }) => {
      state.inProgress = payload.inProgress;
    })
    // What is under way for another account tells nothing more.
    .addCase(saveSessionUser, (state) => {
      state.inProgress = false;
    }),
);
