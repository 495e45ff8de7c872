import { createAction } from '@reduxjs/toolkit';

export const fetchMealPlanDataSuccess = createAction(
  'FETCH_MEAL_PLAN_DATA_SUCCESS',
  (data: { mealPlan?: object | null }, userId: number) => ({ payload: { data, userId } }),
);
