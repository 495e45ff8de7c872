import { createAction } from '@reduxjs/toolkit';
import type { DailyWorkout, LibraryExercise } from '@/api/workoutRecord';
import type { BuilderItem, BuiltWorkoutType, GroupType, ItemChange } from './model';
import type { BuilderSearch, BuiltWorkout, HandedBack } from './reducer';

// Ways into the builder.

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
export const editWorkoutDef = createAction<{
  workoutId: number;
  /** Of the phase that it stands in. */
  trainingPlanID: number;
  qdUsageInfo?: object | undefined;
}>('WORKOUT_BUILDER_EDIT_WORKOUT_DEF');
/** With `editState`, a workout that is being tracked, nothing is loaded, and the changes go back to the tracker. */
export const editDailyWorkout = createAction(
  'WORKOUT_BUILDER_EDIT_DAILY_WORKOUT',
  ({
    mode = 'saveDailyWorkout',
    ...record
  }: {
    workoutId: number;
    editState?: DailyWorkout | null | undefined;
    mode?: 'saveDailyWorkout' | 'saveDailyAndDef';
    qdUsageInfo?: object | undefined;
  }) => ({ payload: { ...record, mode } }),
);

// Changes of the workout. `id` is a row's `listTrackingId`.

export const selectBuilderExercise = createAction('SELECT_BUILDER_EXERCISE', (id: string) => ({ payload: { id } }));
export const deleteSelectedExercises = createAction('DELETE_SELECTED_EXERCISES');
export const groupSelectedExercises = createAction('GROUP_SELECTED_EXERCISES', (supersetType: GroupType) => ({
  payload: { supersetType },
}));
export const ungroupSuperset = createAction('UNGROUP_SUPERSET', (id: string) => ({ payload: { id } }));
/** `to` counts without the moved row. */
export const moveBuilderExercise = createAction('MOVE_BUILDER_EXERCISE', (from: number, to: number) => ({
  payload: { from, to },
}));
export const addRest = createAction('WORKOUT_BUILDER_ADD_REST', (restRowTime: number) => ({
  payload: { restRowTime },
}));
export const workoutBuilderUpdateItem = createAction(
  'WORKOUT_BUILDER_UPDATE_ITEM',
  (values: ItemChange, item: Pick<BuilderItem, 'listTrackingId'>) => ({ payload: { values, item } }),
);
export const workoutBuilderCircuitRounds = createAction('WORKOUT_BUILDER_CIRCUIT_ROUNDS', (rounds: number) => ({
  payload: { rounds },
}));
export const updateWorkoutBuilderInstructions = createAction(
  'WORKOUT_BUILDER_INSTRUCTIONS',
  (instructions: string) => ({ payload: { instructions } }),
);

/** Takes the chosen exercises into the workout, and closes the search. */
export const insertSearchData = createAction('INSERT_SEARCH_DATA');

// Saving. The first finds out which of the others is meant.

export const workoutBuilderSave = createAction('WORKOUT_BUILDER_SAVE');
export const workoutAddToPlan = createAction('WORKOUT_ADD_TO_PLAN');
export const workoutAddFreeStyle = createAction('WORKOUT_ADD_FREESTYLE');
export const workoutSaveWorkoutDef = createAction('WORKOUT_BUILDER_SAVE_WORKOUT_DEF');
export const workoutSaveDailyWorkout = createAction('WORKOUT_BUILDER_SAVE_DAILY');
export const workoutSaveDailyAndDef = createAction('WORKOUT_BUILDER_SAVE_DAILY_AND_WORKOUT_DEF');
export const workoutSaveLocalWorkout = createAction('WORKOUT_BUILDER_SAVE_LOCAL_CHANGES');

// What the effects store.

/** Lays what is given over the parts. */
export const workoutBuilderData = createAction<{
  workout?: Partial<BuiltWorkout>;
  search?: Partial<BuilderSearch>;
  exerciseCache?: Record<number, LibraryExercise>;
}>('WORKOUT_BUILDER');
export const workoutBuilderClear = createAction('WORKOUT_BUILDER_CLEAR');
/** These builders are open, by the keys of their routes. What is built belongs to the last one. */
export const buildersOpen = createAction<string[]>('WORKOUT_BUILDERS_OPEN');
/** Changes of a tracked workout wait here until the tracker has taken them. */
export const workoutBuilderLocalData = createAction('WORKOUT_BUILDER_LOCAL_STATE', (workout: HandedBack) => ({
  payload: { workout },
}));
export const workoutBuilderLocalClear = createAction('WORKOUT_BUILDER_LOCAL_STATE_CLEAR');

/** Choose what the selected phase takes over from the business's programs, or from single workouts. */
export const openImportMasterProgram = createAction('OPEN_IMPORT_MASTER_PROGRAM');
export const openImportMasterWorkouts = createAction('OPEN_IMPORT_MASTER_WORKOUTS');
