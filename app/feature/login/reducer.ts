import { createReducer } from '@reduxjs/toolkit';
import { checkMultipleGroups, showProgress, updateGroups } from './actions';
import type { LoginState } from './model';

const initialState: LoginState = { inProgress: false, groups: [] };

export const loginReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(updateGroups, (state, { payload }) => ({ ...state, ...payload }))
    // Those of the last e-mail must not be taken for this one's while they are looked up.
    .addCase(checkMultipleGroups, (state) => ({ ...state, groups: [] }))
    .addCase(showProgress, (state, { payload }) => ({ ...state, ...payload })),
);
