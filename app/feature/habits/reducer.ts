import { createReducer } from '@reduxjs/toolkit';
import { appendPage } from '@/base/effects/appendPage';
import { saveSessionUser } from '@/base/session/actions';
import * as actions from './actions';
import {
  noPlans,
  type CustomHabitType,
  type Habit,
  type HabitDailyItem,
  type HabitPlans,
  type PlanStatus,
} from './model';
import type { DaysByMonth } from './months';

export interface HabitState {
  /** Days of plans, by their ids. One that was changed before it was loaded has only its status. */
  data: Record<number, Partial<HabitDailyItem>>;
  plans: Record<PlanStatus, HabitPlans>;
  customHabit: {
    /** The names that the client's custom habits had before. */
    customTypeList: CustomHabitType[];
    /** The plan that is edited; empty for a new one. */
    customHabitInfo: Partial<Habit>;
  };
  previewHabit: { inProgress: boolean };
  /** The progress of one habit, by month. A month that is no longer in progress and has no data did not come. */
  calendar: { inProgressByDate: Record<string, boolean>; dataByDate: DaysByMonth };
}

const initialState: HabitState = {
  data: {},
  plans: { upcoming: noPlans, current: noPlans, past: noPlans },
  customHabit: { customTypeList: [], customHabitInfo: {} },
  previewHabit: { inProgress: false },
  calendar: { inProgressByDate: {}, dataByDate: {} },
};

const atRest = (plans: HabitPlans): HabitPlans => ({ ...plans, inProgress: false, inLoadingMore: false });

/** So many opened days come back after a restart, the latest ones. */
const KEPT = 50;

/** No request goes on after a restart, and the calendar asks for its months anew. */
export const storedHabits = ({ data, plans, customHabit }: HabitState): Partial<HabitState> => ({
  data: Object.fromEntries(
    Object.entries(data)
      .sort(([, a], [, b]) => (b.date ?? '').localeCompare(a.date ?? ''))
      .slice(0, KEPT),
  ),
  plans: { upcoming: atRest(plans.upcoming), current: atRest(plans.current), past: atRest(plans.past) },
  customHabit,
});

export const habitReducer = createReducer(initialState, (builder) =>
  builder
    // No client's habits show in the account of another.
    .addCase(saveSessionUser, () => initialState)
    .addCase(actions.updateCustomHabit, (state, { payload }) => {
      state.customHabit.customHabitInfo = payload.customHabitInfo;
    })
    .addCase(actions.storeCustomTypeList, (state, { payload }) => {
      state.customHabit.customTypeList = payload.customTypeList;
    })
    .addCase(actions.resetCustomHabit, (state) => {
      state.customHabit = initialState.customHabit;
    })
    .addCase(actions.previewHabitProgress, (state, { payload }) => {
      state.previewHabit = payload;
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
    .addCase(actions.habitPlansProgress, (state, { payload: { status, inProgress } }) => {
      state.plans[status].inProgress = inProgress;
    })
    .addCase(actions.habitPlansLoadingMore, (state, { payload: { status, inLoadingMore } }) => {
      state.plans[status].inLoadingMore = inLoadingMore;
    })
    .addCase(actions.habitCalendarUpdate, (state, { payload }) => {
      Object.assign(state.calendar.dataByDate, payload.data);
    })
    .addCase(actions.habitCalendarInProgressUpdate, (state, { payload }) => {
      Object.assign(state.calendar.inProgressByDate, payload.inProgressByMonths);
    })
    .addCase(actions.resetHabitCalendar, (state) => {
      state.calendar = initialState.calendar;
    }),
);
