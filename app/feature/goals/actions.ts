import { createAction } from '@reduxjs/toolkit';
import type { Goal } from './model';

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
/** The user's current goals have come. */
export const updateGoals = createAction('UPDATE_GOALS', (id: number, data: Goal[], total?: number) => ({
  payload: { id, data, total },
}));
