import { createReducer } from '@reduxjs/toolkit';
import { convertMeasures, type UnitNames } from '@/base/settings/convertMeasures';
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
  /** By user: what an open editor holds. Another client's may be open above it. */
  edited: Record<number, NutritionGoalData>;
}

const initialState: GoalsState = {
  list: { byId: {}, achievedById: {} },
  achievedTotals: {},
  edited: {},
};

/** In the user's unit. */
const WEIGHTS: UnitNames = { weightGoal: 'unitWeight', currentWeight: 'unitWeight' };

function edit({ edited }: GoalsState, userID: number, fields: Partial<NutritionGoalData>): void {
  edited[userID] = { ...newNutritionGoal, ...edited[userID], ...fields };
}

export const goalsReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(actions.updateGoals, ({ list }, { payload: { id, data } }) => void (list.byId[id] = data))
    .addCase(actions.updateAchievedGoals, ({ list, achievedTotals }, { payload: { id, data, total } }) => {
      list.achievedById[id] = data;
      achievedTotals[id] = total;
    })
    // Not forgotten: another client's may be on screen, and only the open account's are loaded anew.
    .addCase(unitsChanged, ({ list }, { payload }) => {
      for (const goal of [list.byId, list.achievedById].flatMap((lists) => Object.values(lists).flat()))
        Object.assign(goal, convertMeasures(goal, payload, WEIGHTS));
    })
    .addCase(actions.updateGoalNutrition, (state, { payload: { userID, data } }) => edit(state, userID, data))
    .addCase(actions.resetGoalNutrition, (state, { payload: { userID } }) => {
      delete state.edited[userID];
    })
    .addCase(actions.updateGoalNutritionType, (state, { payload: { userID, goalType } }) =>
      edit(state, userID, { goalType, ...MACRO_PRESETS[goalType] }),
    )
    .addCase(actions.updateGoalMealTracking, (state, { payload: { userID, trackingType } }) =>
      edit(state, userID, { trackingType }),
    ),
);
