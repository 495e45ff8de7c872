import { createReducer } from '@reduxjs/toolkit';
import { saveSessionUser } from '@/base/session/actions';
import * as actions from './actions';
import type { NutritionDay, NutritionGraph } from './model';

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

/** By client, what the graph shows. */
export type NutritionGraphState = Record<number, NutritionGraph>;

export const nutritionReducer = createReducer<NutritionGraphState>({}, (builder) =>
  builder.addCase(actions.updateNutritionList, (state, { payload: { userID, graph } }) => {
    state[userID] = graph;
  }),
);
