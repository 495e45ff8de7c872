import { createReducer } from '@reduxjs/toolkit';
import { saveList } from './actions';
import type { CustomTag } from './model';

export interface UserTagState {
  /** The business's own tags, sorted. */
  data: CustomTag[];
}

const initialState: UserTagState = { data: [] };

export const userTagReducer = createReducer(initialState, (builder) =>
  builder.addCase(saveList, (state, { payload }) => ({ ...state, ...payload })),
);
