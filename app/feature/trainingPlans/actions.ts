import { createAction } from '@reduxjs/toolkit';

/** Asks whether the shown client's plan comes from a master program. */
export const getUserProgramFlag = createAction('GET_USER_PROGRAM_FLAG');

export const refreshTrainingAndMealPlan = createAction('REFRESH_TRAINING_AND_MEAL_PLAN');
