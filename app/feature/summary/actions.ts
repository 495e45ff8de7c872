import { createAction } from '@reduxjs/toolkit';
import type { Streak } from './model';

// Each celebrates something that was just finished.

export const showSummaryWorkout = createAction('SHOW_SUMMARY_WORKOUT', (userID: number) => ({ payload: { userID } }));
export const showSummaryCardio = createAction('SHOW_SUMMARY_CARDIO', (id: number, userID: number) => ({
  payload: { id, userID },
}));
export const showSummaryCustomGoal = createAction('SHOW_SUMMARY_CUSTOM_GOAL', (userID: number) => ({
  payload: { userID },
}));
/** Weights in the user's unit. */
export const showSummaryBodyStats = createAction<{
  userID: number;
  weightGoal: number;
  startWeight: number;
  currentWeight: number;
}>('SHOW_SUMMARY_BODYSTATS');
export const showSummaryHabit = createAction<Streak>('SHOW_SUMMARY_HABIT');
