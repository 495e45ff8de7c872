import { createAction } from '@reduxjs/toolkit';

/** Opens a scheduled or tracked workout. */
export const openDailyWorkout = createAction<{
  id: number;
  /** Whose it is, when a trainer looks. */
  clientID?: number;
  /** The message that brought it. */
  messageID?: number;
  autoStart?: boolean;
  /** Where the user came from, for the usage events. */
  qdUsageInfo?: { from: string };
}>('OPEN_DAILY_WORKOUT');
/** Adds a workout of the client's program to a day, and opens it. */
export const addDailyWorkout = createAction('ADD_DAILY_WORKOUT', (workoutID: number, date: string) => ({
  payload: { workoutID, date },
}));
/** Adds it to each of these days, "YYYY-MM-DD". */
export const addDailyWorkouts = createAction('ADD_DAILY_WORKOUTS', (workoutID: number, dates: string[]) => ({
  payload: { workoutID, dates },
}));
export const deleteDailyWorkoutCalendar = createAction('DELETE_DAILY_WORKOUT_CALENDAR', (id: number) => ({
  payload: { id },
}));
