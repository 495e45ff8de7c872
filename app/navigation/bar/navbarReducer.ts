import { createReducer } from '@reduxjs/toolkit';
import { calendarActionsVisible } from './actions';

export interface NavbarState {
  calendarActions: boolean;
}

export const navbarReducer = createReducer<NavbarState>({ calendarActions: false }, (builder) =>
  builder.addCase(calendarActionsVisible, (state, { payload }) => ({ ...state, ...payload })),
);
