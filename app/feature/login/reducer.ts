import { createReducer } from '@reduxjs/toolkit';
import { showProgress, updateGroups } from './actions';
import type { LoginState } from './model';

const initialState: LoginState = { inProgress: false, groups: [] };

export const loginReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(updateGroups, (state, { payload }) => ({ ...state, ...payload }))
    .addCase(showProgress, (state, { payload }) => ({ ...state, ...payload })),
);
