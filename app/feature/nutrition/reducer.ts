import { createReducer } from '@reduxjs/toolkit';
import { saveSessionUser } from '@/base/session/actions';
import * as actions from './actions';
import type { DailyNutrition, NutritionDay } from './model';

export interface DailyNutritionState {
  /** By client, then by date. */
  data: Record<number, Record<string, NutritionDay>>;
}

const noDays: DailyNutritionState = { data: {} };

/** So many opened days come back after a restart, the latest ones. */
const KEPT = 50;

export function storedNutrition({ data }: DailyNutritionState): DailyNutritionState {
  const days = Object.entries(data).flatMap(([user, byDate]) => Object.values(byDate).map((day) => ({ user, day })));
  const stored: DailyNutritionState = { data: {} };
  for (const { user, day } of days.sort((a, b) => b.day.date.localeCompare(a.day.date)).slice(0, KEPT))
    (stored.data[Number(user)] ??= {})[day.date] = day;
  return stored;
}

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
