import { createReducer } from '@reduxjs/toolkit';
import { appendPage } from '@/base/effects/appendPage';
import { PAGE } from '@/feature/trainingPlans/model';
import * as actions from './actions';
import type { ImportState } from './model';

export interface VideoWorkoutState {
  importWorkout: ImportState;
}

const initialState: VideoWorkoutState = {
  importWorkout: { workoutsByType: {}, selectedWorkoutList: [], showProgressBar: false },
};

export const videoWorkoutReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(actions.storeWorkoutList, ({ importWorkout }, { payload: { workoutList, total, type } }) => {
      importWorkout.workoutsByType[type] = { total, workoutList };
    })
    .addCase(actions.appendWorkoutList, ({ importWorkout }, { payload: { workoutList, total, type } }) => {
      const loaded = importWorkout.workoutsByType[type]?.workoutList ?? [];
      importWorkout.workoutsByType[type] = { total, workoutList: appendPage(loaded, workoutList) };
    })
    .addCase(actions.saveSelectedWorkoutList, ({ importWorkout }, { payload }) => {
      importWorkout.selectedWorkoutList = payload.newSelectedWorkoutList;
    })
    .addCase(actions.resetSelectedWorkoutList, ({ importWorkout }) => {
      importWorkout.selectedWorkoutList = [];
    })
    .addCase(actions.toggleShowProgressBar, ({ importWorkout }, { payload }) => {
      importWorkout.showProgressBar = payload.showProgressBar;
    }),
);

/** What was chosen, and a copy under way, end with the app; further pages load anew. */
export const storedImport = ({ importWorkout: { workoutsByType } }: VideoWorkoutState): VideoWorkoutState => ({
  importWorkout: {
    ...initialState.importWorkout,
    workoutsByType: Object.fromEntries(
      Object.entries(workoutsByType).map(([type, { total, workoutList }]) => [
        type,
        { total, workoutList: workoutList.slice(0, PAGE) },
      ]),
    ),
  },
});
