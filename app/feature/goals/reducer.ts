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
    /** So many goals has the user achieved whose achieved ones were loaded last. */
    total: number;
    inProgress: boolean;
    /** Further achieved goals are on their way. */
    bottomInProgress: boolean;
  };
  nutritionGoal: NutritionGoalData;
}

const initialState: GoalsState = {
  list: { byId: {}, achievedById: {}, total: 0, inProgress: false, bottomInProgress: false },
  nutritionGoal: newNutritionGoal,
};

/** No request goes on after a restart. */
export const storedGoals = ({ list, nutritionGoal }: GoalsState): GoalsState => ({
  list: { ...list, inProgress: false, bottomInProgress: false },
  nutritionGoal,
});

export const goalsReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(actions.updateGoals, ({ list }, { payload: { id, data } }) => void (list.byId[id] = data))
    .addCase(actions.updateAchievedGoals, ({ list }, { payload: { id, data, total } }) => {
      list.achievedById[id] = data;
      list.total = total;
    })
    .addCase(unitsChanged, ({ list }) => void Object.assign(list, { byId: {}, achievedById: {} }))
    .addCase(actions.goalsProgress, ({ list }, { payload }) => void (list.inProgress = payload.inProgress))
    .addCase(actions.pastGoalsBottomInProgress, ({ list }, { payload }) => {
      list.bottomInProgress = payload.inProgress;
    })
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
