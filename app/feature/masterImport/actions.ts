import { createAction } from '@reduxjs/toolkit';
import type { ProgramListType } from '@/feature/programs/model';
import type { ImportTreeNode, MasterWorkout, WorkoutCopyRequest } from './model';

/** Loads the first page of both lists of master workouts. */
export const fetchWorkoutList = createAction('FETCH_WORKOUT_LIST');
export const fetchMoreDataForMasterWorkout = createAction(
  'FETCH_MORE_DATA_MASTER_WORKOUT',
  (from: string, type: ProgramListType) => ({ payload: { from, type } }),
);
export const selectWorkout = createAction('SELECT_WORKOUT', (workoutObject: ImportTreeNode, multipleSelect = true) => ({
  payload: { workoutObject, multipleSelect },
}));
/** Whose phase an import goes into. */
type ImportTarget = Pick<WorkoutCopyRequest, 'userID' | 'trainingPlanID'>;
/**
 * Copies the first of the chosen workouts, and goes on with the next one. The count is given when an import starts.
 * Without a target it goes into the phase that shows.
 */
export const saveSelectedWorkout = createAction(
  'SAVE_SELECTED_WORKOUT',
  (numberOfSelectedWorkout?: number, target?: ImportTarget) => ({ payload: { numberOfSelectedWorkout, target } }),
);
export const keepBothWorkout = createAction('KEEP_BOTH_WORKOUT', (workoutObject: WorkoutCopyRequest) => ({
  payload: { workoutObject },
}));
export const replaceWorkout = createAction('REPLACE_WORKOUT', (workoutObject: WorkoutCopyRequest) => ({
  payload: { workoutObject },
}));
export const removeWorkoutFromQueue = createAction('REMOVE_WORKOUT_FROM_QUEUE');
/** Gives up what was chosen, and goes back. */
export const resetSelectedWorkout = createAction('RESET_SELECTED_WORKOUT');

export const storeWorkoutList = createAction(
  'STORE_WORKOUT_LIST',
  (workoutList: MasterWorkout[], total: number, type: ProgramListType) => ({ payload: { workoutList, total, type } }),
);
export const appendWorkoutList = createAction(
  'APPEND_WORKOUT_LIST',
  (workoutList: MasterWorkout[], total: number, type: ProgramListType) => ({ payload: { workoutList, total, type } }),
);
export const saveSelectedWorkoutList = createAction('SAVE_SELECTED_WORKOUT_LIST', (list: ImportTreeNode[]) => ({
  payload: { newSelectedWorkoutList: list },
}));
export const resetSelectedWorkoutList = createAction('RESET_SELECTED_WORKOUT_LIST');
export const toggleShowProgressBar = createAction('TOGGLE_SHOW_PROGRESS_BAR', (showProgressBar: boolean) => ({
  payload: { showProgressBar },
}));
