import { createAction } from '@reduxjs/toolkit';
import type { MealPlan } from './model';

/** Loads the plan of a user, by default of the open account's. */
export const fetchMealPlan = createAction('FETCH_MEAL_PLAN', (clientID?: number | null) => ({ payload: { clientID } }));
export const fetchMealPlanDataSuccess = createAction(
  'FETCH_MEAL_PLAN_DATA_SUCCESS',
  (data: { mealPlan?: MealPlan | null }, userId: number) => ({ payload: { data, userId } }),
);

/** Opens the plan's document, which is downloaded first where the phone has no such copy. */
export const openPdfDoc = createAction('OPEN_PDF_DOC');
/** The phone has this version of the document now. */
export const saveMealPlanPdfInfo = createAction(
  'SAVE_MEAL_PLAN_PDF_INFO',
  (userid: number, version: MealPlan['version']) => ({ payload: { userid, version } }),
);
