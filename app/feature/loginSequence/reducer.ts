import { createReducer } from '@reduxjs/toolkit';
import { updateIcon, updatePermissions } from './actions';
import type { LoginSequenceState } from './model';

const initialState: LoginSequenceState = { permissions: false, iconSet: false };

export const loginSequenceReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(updatePermissions, (state, { payload }) => ({ ...state, ...payload }))
    .addCase(updateIcon, (state, { payload }) => ({ ...state, ...payload })),
);
