import { createReducer } from '@reduxjs/toolkit';
import { resetCurrentExercise, resetExercisesTags, showExerciseProgress, updateCurrentExercise } from './editorActions';
import type { EditedExercise, ExerciseTagMap } from './editorModel';

export interface ManageExerciseState {
  currentExercise: EditedExercise;
  /** By exercise, or "newExercise": it is being loaded, saved or deleted. */
  inProgress: Record<string, boolean>;
}

const noTags: ExerciseTagMap = { mainMuscle: [], equipment: [], level: '', mechanics: '', movement: [] };
const newExercise: EditedExercise = { name: '', recordType: 'strength', description: '', tags: noTags };

export const manageExerciseReducer = createReducer<ManageExerciseState>(
  { currentExercise: newExercise, inProgress: {} },
  (builder) =>
    builder
      .addCase(updateCurrentExercise, (state, { payload }) => {
        Object.assign(state.currentExercise, payload.data);
      })
      .addCase(resetCurrentExercise, (state, { payload }) => {
        state.currentExercise = payload.currentExercise ?? newExercise;
      })
      .addCase(resetExercisesTags, (state) => {
        state.currentExercise.tags = noTags;
      })
      .addCase(showExerciseProgress, (state, { payload }) => {
        state.inProgress[payload.id] = payload.inProgress;
      }),
);
