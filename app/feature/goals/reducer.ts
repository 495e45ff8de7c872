import { createReducer } from '@reduxjs/toolkit';
import { unitsChanged } from '@/core/actions';
import * as actions from './actions';
import type { Goal, NutritionGoalData } from './model';
import { MACRO_PRESETS, newNutritionGoal } from './nutritionGoal';

export interface GoalsState {
  /** By user, as far as loaded. */
  list: {
    byId: Record<number, Goal[]>;
    achievedById: Record<number, Goal[]>;
  };
  /** So many goals has each user achieved, also those that are not loaded. */
  achievedTotals: Record<number, number>;
  nutritionGoal: NutritionGoalData;
}

const initialState: GoalsState = {
  list: { byId: {}, achievedById: {} },
  achievedTotals: {},
  nutritionGoal: newNutritionGoal,
};

export const goalsReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(actions.updateGoals, ({ list }, { payload: { id, data } }) => void (list.byId[id] = data))
    .addCase(actions.updateAchievedGoals, ({ list, achievedTotals }, { payload: { id, data, total } }) => {
      list.achievedById[id] = data;
      achievedTotals[id] = total;
    })
    .addCase(unitsChanged, ({ list }) => void Object.assign(list, { byId: {}, achievedById: {} }))
    .addCase(actions.updateGoalNutrition, ({ nutritionGoal }, { payload }) => {
      Object.assign(nutritionGoal, payload.data);
    })
    .addCase(actions.resetGoalNutrition, (state) => void (state.nutritionGoal = newNutritionGoal))
    .addCase(actions.updateGoalNutritionType, ({ nutritionGoal }, { payload: { goalType } }) => {
      Object.assign(nutritionGoal, { goalType, ...MACRO_PRESETS[goalType] });
    })
    .addCase(actions.updateGoalMealTracking, ({ nutritionGoal }, { payload }) => {
      Object.assign(nutritionGoal, payload);
    }),
);
