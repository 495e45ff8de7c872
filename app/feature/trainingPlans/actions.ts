import { createAction } from '@reduxjs/toolkit';
import type { TrainingPlan, WorkoutDefinition } from './model';

export const refreshTrainingAndMealPlan = createAction('REFRESH_TRAINING_AND_MEAL_PLAN');

export const fetchTrainingPlanDataSuccess = createAction(
  'FETCH_TRAINING_PLAN_DATA_SUCCESS',
  (data: { plans?: TrainingPlan[] }, userId: number, isTrainer: boolean) => ({ payload: { data, userId, isTrainer } }),
);
export const trainingPlanIsLoading = createAction<boolean>('TRAINING_PLAN_IS_LOADING');
/** The phase whose workouts are shown; null for none. */
export const selectTrainingPlan = createAction('SELECT_TRAINING_PLAN', (id: number | null, userId: number) => ({
  payload: { id, userId },
}));
/** How the first phase of a client is offered: 0 with dates, 1 without. */
export const setPlanType = createAction('SET_PLAN_TYPE', (planType: 0 | 1) => ({ payload: { planType } }));
/** More workouts of the selected phase are loading. */
export const trainingPlanBottomInProgress = createAction('TRAINING_PLAN_BOTTOM_PROGRESS', (inProgress: boolean) => ({
  payload: { inProgress },
}));
export const fetchWorkoutDefDataSuccess = createAction(
  'FETCH_WORKOUT_DEF_DATA_SUCCESS',
  (data: WorkoutDefinition[], planId: number, userId: number) => ({ payload: { data, planId, userId } }),
);
export const clearWorkoutDefData = createAction('CLEAR_WORKOUT_DEF_DATA', (planId: number | null, userId?: number) => ({
  payload: { planId, userId },
}));
/** Loads the next page of the selected phase's workouts. */
export const fetchTrainingPlanWorkouts = createAction('FETCH_TRAINING_PLAN_WORKOUTS');
/** Selects a phase and loads its workouts. */
export const setCurrentTrainingPlan = createAction('SET_CURRENT_TRAINING_PLAN', (id: number, userID: number) => ({
  payload: { id, userID },
}));
