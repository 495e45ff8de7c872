import { createReducer } from '@reduxjs/toolkit';
import { saveSessionUser } from '@/base/session/actions';
import * as actions from './actions';
import type { DailyNutrition, NutritionDay } from './model';

export interface DailyNutritionState {
  /** By client, then by date. */
  data: Record<number, Record<string, NutritionDay>>;
}

const noDays: DailyNutritionState = { data: {} };

export const dailyNutritionReducer = createReducer(noDays, (builder) =>
  builder
    .addCase(saveSessionUser, () => noDays)
    .addCase(actions.fetchDailyNutritionDataSuccess, (state, { payload: { userID, nutrition } }) => {
      state.data[userID] = { ...state.data[userID], [nutrition.date]: nutrition };
    }),
);

/** What the graph shows. */
export interface NutritionGraphState {
  startDate: string;
  endDate: string;
  nutrition: DailyNutrition[];
  /** The days did not come. */
  error: boolean;
  inProgress: boolean;
}

const noGraph: NutritionGraphState = { startDate: '', endDate: '', nutrition: [], error: false, inProgress: false };

export const nutritionReducer = createReducer(noGraph, (builder) =>
  builder
    // It may be another client's graph next.
    .addCase(saveSessionUser, () => noGraph)
    .addCase(actions.openNutritionGraphScreen, () => noGraph)
    .addCase(actions.updateNutritionList, (state, { payload }) => ({ ...state, ...payload, error: false }))
    // Days of another window would stand at wrong dates.
    .addCase(actions.updateNutritionError, (state) => ({ ...state, nutrition: [], error: true }))
    .addCase(actions.updateNutritionDate, (state, { payload }) => ({ ...state, ...payload }))
    .addCase(actions.nutritionShowActivityIndicator, (state, { payload }) => ({ ...state, ...payload })),
);
