import { createReducer } from '@reduxjs/toolkit';
import type { RootState } from '@/root/types';
import * as actions from './actions';
import {
  checkIfPlanIsCurrent,
  getSelectedPlanId,
  PAGE,
  type PlanWorkoutsState,
  type ScheduledWorkoutsState,
  type TrainingPlansState,
} from './model';

const initialState: TrainingPlansState = {
  selectedPlanType: 0,
  failed: null,
};

export const trainingPlansReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(actions.fetchTrainingPlanDataSuccess, (state, { payload: { data, userId, isTrainer } }) => {
      const entry = state[userId] ?? {};
      const selectedPlanId = getSelectedPlanId(entry, data.plans ?? [], isTrainer);
      state[userId] = { ...entry, plans: data.plans, selectedPlanId };
      state.failed = null;
    })
    .addCase(actions.selectTrainingPlan, (state, { payload: { id, userId } }) => {
      const entry = state[userId] ?? {};
      state[userId] = {
        ...entry,
        selectedPlanId: id,
        isSelectedPlanCurrent: checkIfPlanIsCurrent(id, entry.plans),
      };
    })
    .addCase(actions.setPlanType, (state, { payload }) => {
      state.selectedPlanType = payload.planType;
    })
    .addCase(actions.trainingPlanLoadFailed, (state, { payload }) => {
      state.failed = payload;
    }),
);

export const planWorkoutsReducer = createReducer<PlanWorkoutsState>({}, (builder) =>
  builder.addCase(actions.fetchWorkoutDefDataSuccess, (state, { payload: { data, planId } }) => {
    if (planId > 0) state[planId] = data;
  }),
);

/** After a restart there is the first page of each phase; what follows is loaded as the user goes on. */
export const storedPlanWorkouts = (state: PlanWorkoutsState): PlanWorkoutsState =>
  Object.fromEntries(Object.entries(state).map(([planId, workouts]) => [planId, workouts.slice(0, PAGE)]));

/** Nothing is left of the days once no workout of a phase is open. */
export const storedDays = ({ scheduledWorkouts, nav }: Pick<RootState, 'scheduledWorkouts' | 'nav'>) =>
  nav.routes.some(({ routeName }) => routeName === 'WorkoutDef') ? scheduledWorkouts : {};

export const scheduledWorkoutsReducer = createReducer<ScheduledWorkoutsState>({}, (builder) =>
  builder
    .addCase(actions.storeDailyWorkoutList, (state, { payload: { data, userID, planID, workoutID } }) => {
      const plan = ((state[userID] ??= {})[planID] ??= { dailyWorkouts: [] });
      plan.dailyWorkouts = plan.dailyWorkouts.filter(({ workoutDefID }) => workoutDefID !== workoutID);
      plan.dailyWorkouts.push({ workoutDefID: workoutID, dailyWorkouts: data.dailyWorkouts });
    })
    .addCase(actions.removeDailyWokroutList, (state, { payload: id }) => {
      for (const plan of Object.values(state).flatMap((plans) => Object.values(plans)))
        plan.dailyWorkouts = plan.dailyWorkouts.filter(({ workoutDefID }) => workoutDefID !== id);
    }),
);
