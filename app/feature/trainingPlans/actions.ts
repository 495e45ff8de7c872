import { createAction } from '@reduxjs/toolkit';
import { createFlatAction } from '@/core/flatAction';
import type { PlanToSave, ScheduledWorkout, TrainingPlan, WorkoutDefinition } from './model';

export const refreshTrainingAndMealPlan = createAction('REFRESH_TRAINING_AND_MEAL_PLAN');

export const fetchTrainingPlanDataSuccess = createAction(
  'FETCH_TRAINING_PLAN_DATA_SUCCESS',
  (data: { plans?: TrainingPlan[] }, userId: number, isTrainer: boolean) => ({ payload: { data, userId, isTrainer } }),
);
/** The phase whose workouts are shown; null for none. */
export const selectTrainingPlan = createAction('SELECT_TRAINING_PLAN', (id: number | null, userId: number) => ({
  payload: { id, userId },
}));
/** How the first phase of a client is offered: 0 with dates, 1 without. */
export const setPlanType = createAction('SET_PLAN_TYPE', (planType: 0 | 1) => ({ payload: { planType } }));
export const fetchWorkoutDefDataSuccess = createAction(
  'FETCH_WORKOUT_DEF_DATA_SUCCESS',
  (data: WorkoutDefinition[], planId: number, userId: number) => ({ payload: { data, planId, userId } }),
);
/** Loads the next page of a phase's workouts, or all that are shown anew: of the selected one, if none is named. */
export const fetchTrainingPlanWorkouts = createAction(
  'FETCH_TRAINING_PLAN_WORKOUTS',
  (isAnew = false, planId?: number) => ({ payload: { isAnew, planId } }),
);
/** The phases of this user did not come. */
export const trainingPlanLoadFailed = createAction<number>('TRAINING_PLAN_LOAD_FAILED');
/** Selects a phase and loads its workouts. */
export const setCurrentTrainingPlan = createAction('SET_CURRENT_TRAINING_PLAN', (id: number, userID: number) => ({
  payload: { id, userID },
}));

/** Loads the first workouts of each of these phases. */
export const getWorkoutDefDataInQueue = createAction('GET_WORKOUT_DEF_DATA_IN_QUEUE', (plans: TrainingPlan[]) => ({
  payload: { plans },
}));

// Changes of the phases.

/** With `pushBackFlag` the phases after it give way. */
export const savePlan = createFlatAction<{ plan: PlanToSave; pushBackFlag?: boolean }>('SAVE_PLAN');
export const addPlan = createFlatAction<{ plan: PlanToSave }>('ADD_PLAN');
/** Adds a copy of the phase with its workouts. */
export const saveAsPlan = createFlatAction<{ plan: PlanToSave }>('SAVE_AS_PLAN');
/** With `moveUp` the phases after it follow. With `nextPlanId` it is the time off before that phase that goes. */
export const deletePlan = createFlatAction<{
  planId: number;
  moveUp: boolean;
  nextPlanId?: number | undefined;
}>('DELETE_PLAN');
export const extendPlan = createFlatAction<{ planId: number; duration: number; durationType: string }>('EXTEND_PLAN');

// The days on which one workout of a phase stands.

export const getDailyWorkoutList = createAction('GET_DAILY_WORKOUT_LIST', (planID: number, workoutID: number) => ({
  payload: { planID, workoutID },
}));
export const storeDailyWorkoutList = createAction<{
  data: { dailyWorkouts: ScheduledWorkout[] };
  userID: number;
  planID: number;
  workoutID: number;
}>('STORE_DAILY_WORKOUT_LIST');
/** The workout with this id was left. */
export const removeDailyWokroutList = createAction<number>('REMOVE_DAILY_WORKOUT_LIST');
