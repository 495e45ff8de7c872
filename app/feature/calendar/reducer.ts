import { createReducer, original } from '@reduxjs/toolkit';
import { keepSame } from '@/core/keepSame';
import { calendarData, calendarForceUpdate, toggleIndicator } from './actions';
import type { CalendarDay } from './model';

export interface CalendarState {
  /** The loaded days, in no fixed order. */
  data: CalendarDay[];
  /** First and last day of the loaded window, "YYYY-MM-DD"; absent before the first load of this run. */
  startDate?: string;
  endDate?: string;
  isLoading: boolean;
  /** Earlier days are loading. */
  isLoadingUp: boolean;
  /** Later days are loading. */
  isLoadingDown: boolean;
  /** Readers only notice that it changed: then the list is drawn anew. */
  forceReload: number;
}

const initialState: CalendarState = {
  data: [],
  isLoading: false,
  isLoadingUp: false,
  isLoadingDown: false,
  forceReload: 0,
};

export const calendarReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(calendarData, (state, { payload: { data, startDate, endDate, forceUpdate } }) => ({
      ...state,
      data: keepSame(original(state)?.data ?? [], data, ({ date }) => date),
      startDate,
      endDate,
      forceReload: state.forceReload + Number(forceUpdate),
    }))
    .addCase(toggleIndicator, (state, { payload }) => ({ ...state, ...payload }))
    .addCase(calendarForceUpdate, (state) => {
      state.forceReload += 1;
    }),
);
