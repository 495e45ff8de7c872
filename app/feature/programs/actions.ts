import { createAction } from '@reduxjs/toolkit';
import type { WorkoutDefinition } from '@/feature/trainingPlans/model';
import type { MasterProgram, MasterProgramPhase, ProgramListType } from './model';

/** Asks whether the shown client follows a master program. */
export const getUserProgramFlag = createAction('GET_USER_PROGRAM_FLAG');
/** Loads both lists of programs. */
export const getPrograms = createAction('GET_PROGRAMS');
export const getTrainingPlanList = createAction('GET_TRAINING_PLAN_LIST', (programId: number) => ({
  payload: { programId },
}));
/** Loads the first workouts of a program's phase. */
export const getWorkoutList = createAction('GET_WORKOUT_LIST', (planId: number) => ({ payload: { planId } }));
/** Loads more of them. `from` is the kind of list that has come to its end. */
export const fetchMoreDataForMasterProgram = createAction(
  'FETCH_MORE_DATA_MASTER_PROGRAM',
  (from: string, planId: number) => ({ payload: { from, planId } }),
);

export const saveProgram = createAction<boolean>('SAVE_PROGRAM');
export const saveProgramList = createAction<{ type: ProgramListType; programs: MasterProgram[] }>('SAVE_PROGRAM_LIST');
export const saveTrainingPlanList = createAction<{ programId: number; data: MasterProgramPhase[] }>(
  'SAVE_TRAINING_PLAN_LIST',
);
export const saveWorkoutList = createAction<{ planId: number; data: WorkoutDefinition[]; total: number }>(
  'SAVE_WORKOUT_LIST',
);
export const appendWorkoutListForMasterProgram = createAction(
  'APPEND_WORKOUT_LIST_FOR_MASTER_PROGRAM',
  (workoutList: WorkoutDefinition[], total: number, planId: number) => ({ payload: { workoutList, total, planId } }),
);
