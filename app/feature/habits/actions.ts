import { createAction } from '@reduxjs/toolkit';
import type { DaysByMonth } from './months';
import type { CustomHabitType, Habit, HabitDailyItem, NewHabit, PlanStatus } from './model';

// A plan has a daily item for each of its days.

type Plan = NewHabit & { id?: number | undefined };

// The library and the editors

export const openHabitList = createAction('OPEN_HABIT_LIST');
export const closeHabit = createAction('CLOSE_HABIT');
/** Opens the editor that fits the plan. */
export const openEditHabit = createAction('HABIT_OPEN_EDIT', (habit: Habit) => ({ payload: { habit } }));
/** Without a plan a new one begins, as in the other editors. */
export const openCustomHabit = createAction('OPEN_CUSTOM_HABIT', (userID: number, habit?: Habit) => ({
  payload: { userID, habit },
}));
export const openAddPortionGuides = createAction(
  'HABIT_OPEN_ADD_PORTION_GUIDES',
  (habit: Pick<Habit, 'type'> & Partial<Habit>) => ({ payload: { habit } }),
);
export const openQuellorandHabit = createAction('OPEN_QUELLORAND_HABIT', (habitType: string, habit?: Habit) => ({
  payload: { habitType, habit },
}));

// From the forms, which learn by `useSave` how it went

export const saveCustomHabit = createAction(
  'SAVE_CUSTOM_HABIT',
  (currentHabitId: number | null, customHabit: Plan, userID: number) => ({
    payload: { currentHabitId, customHabit, userID },
  }),
);
export const addPortionGuides = createAction('HABIT_ADD_PORTION_GUIDES', (habit: Plan) => ({ payload: { habit } }));
export const setPortionGuides = createAction('HABIT_SET_PORTION_GUIDES', (habit: Plan & { id: number }) => ({
  payload: { habit },
}));
export const saveQuellorandHabit = createAction(
  'SAVE_QUELLORAND_HABIT',
  (currentHabitId: number | null, quellorandHabit: Plan) => ({ payload: { currentHabitId, quellorandHabit } }),
);

/** Loads the names that the client's custom habits had before. */
export const getCustomHabitList = createAction('GET_CUSTOM_HABIT_LIST', (userID: number) => ({ payload: { userID } }));
export const storeCustomTypeList = createAction(
  'STORE_CUSTOM_TYPE_LIST',
  (userID: number, customTypeList: CustomHabitType[]) => ({ payload: { userID, customTypeList } }),
);

// A day of a plan

export const openPreviewHabit = createAction(
  'HABIT_OPEN_PREVIEW',
  (dailyItemID: number, date?: string, clientID?: number) => ({ payload: { id: dailyItemID, date, clientID } }),
);
/** Nobody is told when a quiet load fails. */
export const getDailyItemHabitByID = createAction(
  'HABIT_GET_DAILY_ITEM_BY_ID',
  (userID: number, dailyItemID: number, isQuiet = false) => ({ payload: { userID, dailyItemID, isQuiet } }),
);
/** Null: the day is gone. */
export const storeHabitByID = createAction(
  'HABIT_DATA_STORE_BY_ID',
  (id: number, data: Partial<HabitDailyItem> | null) => ({ payload: { id, data } }),
);
export const completeHabit = createAction('COMPLETE_HABIT', (dailyItemID: number, userID: number) => ({
  payload: { dailyItemID, userID },
}));
export const reverToScheduledHabit = createAction(
  'REVERT_TO_SCHEDULED_CUSTOM_HABIT',
  (dailyItemID: number, userID: number) => ({
    payload: { dailyItemID, userID },
  }),
);
export const deleteDailyHabitItem = createAction('HABIT_DELETE_DAILY_ITEM', (dailyItemID: number, userID: number) => ({
  payload: { dailyItemID, userID },
}));
// Plans by status

/** Loads the plans under way, and the goals. */
export const getCurrentHabitsGoals = createAction('HABIT_GET_CURRENT_HABITS_GOALS');
export const openUpcomingHabitPlans = createAction('HABIT_OPEN_UPCOMING_PLANS');
export const openPastHabitGoalPlans = createAction('HABIT_OPEN_PAST_PLANS_AND_GOALS');
export const getHabitsListByStatus = createAction('HABIT_GET_LIST_BY_STATUS', (status: PlanStatus) => ({
  payload: { status },
}));
export const appendHabitsListByStatus = createAction('HABIT_APPEND_LIST_BY_STATUS', (status: PlanStatus) => ({
  payload: { status },
}));
/** Plans have changed: the ones under way are loaded anew. */
export const updateHabitPlans = createAction('HABIT_UPDATE_PLANS');
export const deleteHabit = createAction('DELETE_HABIT', (habitId: number) => ({ payload: { habitId } }));

export const setHabitPlans = createAction('HABIT_SET_PLANS', (status: PlanStatus, habits: Habit[], total: number) => ({
  payload: { status, habits, total },
}));
export const appendHabitPlans = createAction('HABIT_APPEND_PLANS', (status: PlanStatus, habits: Habit[]) => ({
  payload: { status, habits },
}));
export const resetHabitPlanByStatus = createAction('HABIT_RESET_PLAN_BY_STATUS', (status: PlanStatus) => ({
  payload: { status },
}));

// The progress calendar

/** Opens the calendar of a plan at the month of this day. */
export const openProgressCalendar = createAction('OPEN_PROGRESS_CALENDAR', (habit: Habit, date: string) => ({
  payload: { habit, date },
}));
/** The same, with the plan as the service has it. */
export const openProgressCalendarForHabit = createAction(
  'OPEN_PROGRESS_CALENDAR_FOR_HABIT',
  (habitId: number, date: string) => ({ payload: { habitId, date } }),
);

type MonthRequest = Pick<Habit, 'userID' | 'type' | 'name'> & { startDate: string; endDate: string };
export const getHabitCalendarByStartDate = createAction<MonthRequest>('HABIT_GET_CALENDAR_DATA_BY_START_DATE');
export const habitCalendarUpdate = createAction('HABIT_CALENDAR_UPDATE', (data: DaysByMonth) => ({
  payload: { data },
}));
export const resetHabitCalendar = createAction('HABIT_CALENDAR_RESET');
