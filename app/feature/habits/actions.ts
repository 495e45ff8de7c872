import { createAction } from '@reduxjs/toolkit';

// A plan has a daily item for each of its days.

/** Loads the plans under way, and the goals. */
export const getCurrentHabitsGoals = createAction('HABIT_GET_CURRENT_HABITS_GOALS');
export const openPreviewHabit = createAction('HABIT_OPEN_PREVIEW', (dailyItemID: number, date: string) => ({
  payload: { id: dailyItemID, date },
}));
export const completeHabit = createAction('COMPLETE_HABIT', (dailyItemID: number) => ({ payload: { dailyItemID } }));
export const deleteDailyHabitItem = createAction('HABIT_DELETE_DAILY_ITEM', (dailyItemID: number) => ({
  payload: { dailyItemID },
}));
/** Opens the calendar of a plan at this day. */
export const openProgressCalendarForHabit = createAction(
  'OPEN_PROGRESS_CALENDAR_FOR_HABIT',
  (habitId: number, date: string) => ({ payload: { habitId, date } }),
);
