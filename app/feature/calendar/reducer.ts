import { createReducer, original } from '@reduxjs/toolkit';
import { unitsChanged } from '@/core/actions';
import { keepSame } from '@/core/keepSame';
import { convertStats } from '@/feature/cardio/stats';
import { calendarData, calendarForceUpdate, calendarUndo } from './actions';
import type { CalendarDay } from './model';

export interface CalendarState {
  /** The loaded days, in no fixed order. */
  data: CalendarDay[];
  /** The same as the service last gave them; absent before it did. */
  loaded?: CalendarDay[] | undefined;
  /** First and last day of the loaded window, "YYYY-MM-DD"; absent before the first load of this run. */
  startDate?: string;
  endDate?: string;
  /** Readers only notice that it changed: then the list is drawn anew. */
  forceReload: number;
}

const initialState: CalendarState = { data: [], forceReload: 0 };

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
    // Until the days come in the new ones.
    .addCase(unitsChanged, ({ data, loaded = [] }, { payload }) => {
      for (const item of [...data, ...loaded].flatMap(({ items }) => items))
        if (item.type === 'cardio' && item.detail)
          item.detail = convertStats(item.detail, payload, item.detail.exerciseID);
    })
    .addCase(calendarUndo, (state) => {
      state.data = state.loaded ?? state.data;
      state.forceReload += 1;
    })
    .addCase(calendarForceUpdate, (state) => {
      state.forceReload += 1;
    }),
);
