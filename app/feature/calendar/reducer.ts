import { createReducer, original } from '@reduxjs/toolkit';
import { saveSessionUser } from '@/base/session/actions';
import { keepSame } from '@/core/keepSame';
import { calendarData, calendarForceUpdate, calendarUndo, toggleIndicator } from './actions';
import type { CalendarDay } from './model';

export interface CalendarState {
  /** The loaded days, in no fixed order. */
  data: CalendarDay[];
  /** The same as the service last gave them; absent before it did. */
  loaded?: CalendarDay[] | undefined;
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
    .addCase(calendarData, (state, { payload: { data, startDate, endDate, forceUpdate } }) => {
      const days = keepSame(original(state)?.data ?? [], data, ({ date }) => date);
      // Emptied for another user: of that one nothing is known yet.
      const isEmptied = !forceUpdate && data.length === 0;
      return {
        ...state,
        data: days,
        loaded: forceUpdate ? days : isEmptied ? undefined : state.loaded,
        startDate,
        endDate,
        forceReload: state.forceReload + Number(forceUpdate),
      };
    })
    .addCase(calendarUndo, (state) => {
      state.data = state.loaded ?? state.data;
      state.forceReload += 1;
    })
    .addCase(toggleIndicator, (state, { payload }) => ({ ...state, ...payload }))
    // What is under way for another account tells nothing more.
    .addCase(saveSessionUser, (state) => ({ ...state, isLoading: false, isLoadingUp: false, isLoadingDown: false }))
    .addCase(calendarForceUpdate, (state) => {
      state.forceReload += 1;
    }),
);
