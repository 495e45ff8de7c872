import { createReducer } from '@reduxjs/toolkit';
import { checkMultipleGroups, updateGroups } from './actions';
import type { LoginState } from './model';

const initialState: LoginState = { groups: [] };

export const loginReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(updateGroups, (state, { payload }) => ({ ...state, ...payload }))
    // Those of the last e-mail must not be taken for this one's while they are looked up.
    .addCase(checkMultipleGroups, (state) => ({ ...state, groups: [] })),
);
