import { createReducer } from '@reduxjs/toolkit';
import { saveSessionUser } from '@/base/session/actions';
import * as actions from './actions';
import type { MealPlansState } from './model';

const initialState: MealPlansState = { inProgress: false, openingMealPlanPdf: false, data: {} };

export const mealPlansReducer = createReducer(initialState, (builder) =>
  builder
    // Whatever loads for a former client ends untold.
    .addCase(saveSessionUser, (state) => {
      state.inProgress = false;
    })
    .addCase(actions.fetchMealPlanDataSuccess, (state, { payload: { data, userId } }) => {
      state.data[userId] = { ...data.mealPlan };
    })
    .addCase(actions.showMealPlanProgress, (state, { payload }) => {
      state.inProgress = payload.inProgress;
    })
    .addCase(actions.openingMealPlanPdf, (state, { payload }) => {
      state.openingMealPlanPdf = payload.downloading;
    })
    .addCase(actions.saveMealPlanPdfInfo, (state, { payload: { userid, version } }) => {
      state.data[userid] = { ...state.data[userid], mealPlanPdfInfo: version };
    }),
);
