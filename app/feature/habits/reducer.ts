import { createReducer } from '@reduxjs/toolkit';
import { appendPage } from '@/base/effects/appendPage';
import { saveSessionUser } from '@/base/session/actions';
import * as actions from './actions';
import { noPlans, type CustomHabitType, type HabitDailyItem, type HabitPlans, type PlanStatus } from './model';
import type { DaysByMonth } from './months';

export interface HabitState {
  /** Days of plans, by their ids. One that was changed before it was loaded has only its status; one that is gone is null. */
  data: Record<number, Partial<HabitDailyItem> | null>;
  plans: Record<PlanStatus, HabitPlans>;
  /** By user: the names that custom habits had before. */
  customNames: Record<number, CustomHabitType[]>;
  /** The progress of one habit. */
  calendar: DaysByMonth;
}

const initialState: HabitState = {
  data: {},
  plans: { upcoming: noPlans, current: noPlans, past: noPlans },
  customNames: {},
  calendar: {},
};

/** So many opened days come back after a restart, the latest ones. */
const KEPT = 50;

/** The calendar asks for its months anew. */
export const storedHabits = ({ data, plans, customNames }: HabitState): Partial<HabitState> => ({
  data: Object.fromEntries(
    Object.entries(data)
      .sort(([, a], [, b]) => (b?.date ?? '').localeCompare(a?.date ?? ''))
      .slice(0, KEPT),
  ),
  plans,
  customNames,
});

export const habitReducer = createReducer(initialState, (builder) =>
  builder
    // No client's habits show in the account of another.
    .addCase(saveSessionUser, () => initialState)
    .addCase(actions.storeCustomTypeList, ({ customNames }, { payload: { userID, customTypeList } }) => {
      customNames[userID] = customTypeList;
    })
    .addCase(actions.storeHabitByID, (state, { payload: { id, data } }) => {
      state.data[id] = data;
    })
    .addCase(actions.resetHabitPlanByStatus, (state, { payload: { status } }) => {
      state.plans[status] = noPlans;
    })
    .addCase(actions.setHabitPlans, (state, { payload: { status, habits, total } }) => {
      Object.assign(state.plans[status], { habits, total });
    })
    .addCase(actions.appendHabitPlans, (state, { payload: { status, habits } }) => {
      state.plans[status].habits = appendPage(state.plans[status].habits, habits);
    })
    .addCase(actions.habitCalendarUpdate, (state, { payload }) => {
      Object.assign(state.calendar, payload.data);
    })
    .addCase(actions.resetHabitCalendar, (state) => {
      state.calendar = initialState.calendar;
    }),
);
