import { createReducer } from '@reduxjs/toolkit';
import { openTab } from '@/navigation/tabs/actions';
import { getCurrentDate } from '@/ui/format/dateHelper';
import { activateAddMenuButton, menuClose, menuDates, menuOpen } from './actions';

/** The menu that adds things to days. */
export interface MenuState {
  isButtonActivated: boolean;
  /** "YYYY-MM-DD"; absent before it was first opened. */
  dates?: string[];
}

export const menuReducer = createReducer<MenuState>({ isButtonActivated: false }, (builder) =>
  builder
    .addCase(menuOpen, () => ({ isButtonActivated: true, dates: [getCurrentDate()] }))
    .addCase(activateAddMenuButton, (_, { payload }) => ({ isButtonActivated: true, dates: [payload.date] }))
    .addCase(menuClose, (state) => ({ ...state, isButtonActivated: false }))
    // A pressed notification leads to a tab.
    .addCase(openTab, (state) => ({ ...state, isButtonActivated: false }))
    .addCase(menuDates, (state, { payload }) => ({ ...state, dates: payload.dates ?? [getCurrentDate()] })),
);
