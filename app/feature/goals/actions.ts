import { createAction } from '@reduxjs/toolkit';

/** Loads the user's goals: the achieved ones, or those still ahead. */
export const fetchGoals = createAction('FETCH_GOALS', (userID: number, achieved?: boolean) => ({
  payload: { userID, achieved },
}));
/** Without a user it shows those of the client whose data are open. */
export const openAllGoals = createAction('OPEN_ALL_GOALS', (userID?: number) => ({ payload: { userID } }));
/** The nutrition-goal editor begins anew. */
export const resetGoalNutrition = createAction('RESET_GOAL_NUTRITION');
/** Loads the user's goals of every kind anew. */
export const fetchAllGoals = createAction('FETCH_ALL_GOALS', (userID: number) => ({ payload: { userID } }));
