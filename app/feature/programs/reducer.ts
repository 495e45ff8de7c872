import { createReducer } from '@reduxjs/toolkit';
import { appendPage } from '@/base/effects/appendPage';
import { saveSessionUser } from '@/base/session/actions';
import { changeEach } from '@/core/changeEach';
import { PAGE } from '@/feature/trainingPlans/model';
import * as actions from './actions';
import type { ProgramState } from './model';

const initialState: ProgramState = {
  fromProgram: true,
  programs: {},
  trainingPlanList: {},
  workoutList: {},
};

/** Further pages of a phase's workouts load anew. */
export const storedPrograms = ({ workoutList, ...state }: ProgramState): Partial<ProgramState> => ({
  ...state,
  workoutList: changeEach(workoutList, (loaded) => ({ ...loaded, workoutList: loaded.workoutList.slice(0, PAGE) })),
});

export const programReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(actions.saveProgram, (state, { payload }) => {
      state.fromProgram = payload;
    })
    // Nothing of another client's phases is edited before the service has said that it may be.
    .addCase(saveSessionUser, (state, { payload }) => {
      if (payload.userid !== null) state.fromProgram = true;
    })
    .addCase(actions.saveProgramList, (state, { payload: { type, programs } }) => {
      state.programs[type] = programs;
    })
    .addCase(actions.saveTrainingPlanList, (state, { payload: { programId, data } }) => {
      state.trainingPlanList[programId] = data;
    })
    .addCase(actions.saveWorkoutList, (state, { payload: { planId, data, total } }) => {
      state.workoutList[planId] = { workoutList: data, total };
    })
    .addCase(actions.appendWorkoutListForMasterProgram, (state, { payload: { workoutList, total, planId } }) => {
      const loaded = state.workoutList[planId]?.workoutList ?? [];
      state.workoutList[planId] = { workoutList: appendPage(loaded, workoutList), total };
    }),
);
