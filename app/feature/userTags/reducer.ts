import { createReducer } from '@reduxjs/toolkit';
import { saveList, toggleLoading } from './actions';
import type { CustomTag } from './model';

export interface UserTagState {
  /** The business's own tags, sorted. */
  data: CustomTag[];
  isLoading: boolean;
}

const initialState: UserTagState = { data: [], isLoading: false };

export const userTagReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(saveList, (state, { payload }) => ({ ...state, ...payload }))
    .addCase(toggleLoading, (state, { payload }) => ({ ...state, ...payload })),
);
