import { createReducer } from '@reduxjs/toolkit';
import * as actions from './actions';
import type { MealPlansState } from './model';

const initialState: MealPlansState = { data: {} };

export const mealPlansReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(actions.fetchMealPlanDataSuccess, (state, { payload: { data, userId } }) => {
      state.data[userId] = { ...data.mealPlan };
    })
    .addCase(actions.saveMealPlanPdfInfo, (state, { payload: { userid, version } }) => {
      state.data[userid] = { ...state.data[userid], mealPlanPdfInfo: version };
    }),
);
