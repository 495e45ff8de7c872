import { createAction } from '@reduxjs/toolkit';

export type BuiltWorkoutType = 'workoutRegular' | 'workoutCircuit' | 'workoutInterval';

/** Opens the builder on a new workout for these days, "YYYY-MM-DD". */
export const workoutBuilderAddWOD = createAction(
  'WORKOUT_BUILDER_ADD_WOD',
  (type: BuiltWorkoutType, dates: string[]) => ({
    payload: { type, dates },
  }),
);
/** Opens the builder on a new workout of a phase. */
export const workoutBuilderAddWorkoutDef = createAction<{
  type: BuiltWorkoutType;
  name: string;
  trainingPlanID: number;
}>('WORKOUT_BUILDER_ADD_WORKOUT_DEF');

/** Choose what the selected phase takes over from the business's programs, or from single workouts. */
export const openImportMasterProgram = createAction('OPEN_IMPORT_MASTER_PROGRAM');
export const openImportMasterWorkouts = createAction('OPEN_IMPORT_MASTER_WORKOUTS');
