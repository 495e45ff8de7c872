import { createAction } from '@reduxjs/toolkit';
import type { PlanStatus } from '@/feature/habits/model';
import type { Goal, MealTrackingType, NutritionGoalData, NutritionGoalType } from './model';

// Lists

/** Loads the user's goals: the achieved ones, or those still ahead. */
export const fetchGoals = createAction('FETCH_GOALS', (userID: number, achieved?: boolean) => ({
  payload: { userID, achieved },
}));
/** Loads the user's goals of every kind anew. */
export const fetchAllGoals = createAction('FETCH_ALL_GOALS', (userID: number) => ({ payload: { userID } }));
/** Loads the user's next achieved goals. */
export const getPastGoals = createAction('GET_PAST_GOALS', (userID: number) => ({ payload: { userID } }));

/** The user's current goals have come. */
export const updateGoals = createAction('UPDATE_GOALS', (id: number, data: Goal[]) => ({ payload: { id, data } }));
/** The first of the user's achieved goals have come; there are `total` of them. */
export const updateAchievedGoals = createAction('UPDATE_ACHIEVED_GOALS', (id: number, data: Goal[], total: number) => ({
  payload: { id, data, total },
}));

// Changes

export const deleteGoal = createAction('DELETE_GOAL', (id: number, userID: number, achieved: boolean) => ({
  payload: { id, userID, achieved },
}));
/** Of a custom goal. At 100 it is achieved. */
export const updateGoalProgress = createAction(
  'UPDATE_GOAL_PROGRESS',
  (id: number, userID: number, progressPercent: number) => ({ payload: { id, userID, progressPercent } }),
);

// Screens

/** Without a user: the open account's. */
export const openAllGoals = createAction('OPEN_ALL_GOALS', (userID?: number) => ({ payload: { userID } }));
/** What can be added depends on the plans from which it was opened. */
export const openAddGoal = createAction('OPEN_ADD_GOAL', (planStatus?: PlanStatus) => ({ payload: { planStatus } }));

// The editors. Without an id a new goal begins. They learn by `useSave` how a save went.

const withGoal = (userID: number, id?: number) => ({ payload: { id, userID } });
export const openCustomGoal = createAction('OPEN_CUSTOM_GOAL', withGoal);
export const openWeightGoal = createAction('OPEN_WEIGHT_GOAL', withGoal);
export const openNutritionGoal = createAction('OPEN_NUTRITION_GOAL', withGoal);

export const saveCustomGoal = createAction(
  'SAVE_CUSTOM_GOAL',
  (id: number | undefined, text: string, userID: number) => ({ payload: { id, text, userID } }),
);
export const saveWeightGoal = createAction(
  'SAVE_WEIGHT_GOAL',
  (id: number | undefined, userID: number, weightGoal: number, startWeight: number) => ({
    payload: { id, userID, weightGoal, startWeight },
  }),
);
export const saveNutritionGoal = createAction(
  'SAVE_NUTRITION_GOAL',
  (id: number | null, userID: number, data: Omit<NutritionGoalData, 'id' | 'goalType'>) => ({
    payload: { id, userID, data },
  }),
);

// The nutrition goal has several screens, which edit it in the store.

export const updateGoalNutrition = createAction(
  'UPDATE_GOAL_NUTRITION',
  (userID: number, data: Partial<NutritionGoalData>) => ({ payload: { userID, data } }),
);
/** The user's nutrition-goal editor begins anew. */
export const resetGoalNutrition = createAction('RESET_GOAL_NUTRITION', (userID: number) => ({
  payload: { userID },
}));
/** The kind's own macros take the place of the old ones. */
export const updateGoalNutritionType = createAction(
  'UPDATE_GOAL_NUTRITION_TYPE',
  (userID: number, goalType: NutritionGoalType) => ({ payload: { userID, goalType } }),
);
export const updateGoalMealTracking = createAction(
  'UPDATE_GOAL_MEALTRACKING',
  (userID: number, trackingType: MealTrackingType) => ({ payload: { userID, trackingType } }),
);
