import { createReducer } from '@reduxjs/toolkit';
import type { LibraryExercise } from '@/api/workoutRecord';
import { isDeepEqual } from '@/core/isDeepEqual';
import { resetCurrentExercise, resetExercisesTags, setEditExerciseData, updateCurrentExercise } from './editorActions';
import type { EditedExercise, ExerciseTagMap } from './editorModel';
import { updateExercise } from './searchActions';
import { buildTags } from './tags';

export interface ManageExerciseState {
  currentExercise: EditedExercise;
}

const noTags: ExerciseTagMap = { mainMuscle: [], equipment: [], level: '', mechanics: '', movement: [] };
const newExercise: EditedExercise = { name: '', recordType: 'strength', description: '', tags: noTags };

function toEdited({ description, tags: list, ...exercise }: Partial<LibraryExercise>): Partial<EditedExercise> {
  const tags = list && buildTags({ tags: list });
  return {
    ...exercise,
    ...(description !== undefined && { description: description ?? '' }),
    ...(tags && { tags, originalTags: tags }),
  };
}

/** What is told of one exercise must not change another one, which was opened meanwhile. */
function change({ currentExercise }: ManageExerciseState, id: number, data: Partial<LibraryExercise>) {
  if (currentExercise.id === id) Object.assign(currentExercise, toEdited(data));
}

export const manageExerciseReducer = createReducer<ManageExerciseState>({ currentExercise: newExercise }, (builder) =>
  builder
    .addCase(updateCurrentExercise, (state, { payload }) => {
      Object.assign(state.currentExercise, payload.data);
    })
    .addCase(resetCurrentExercise, (state, { payload: { currentExercise } }) => {
      state.currentExercise = { ...newExercise, ...(currentExercise && toEdited({ tags: [], ...currentExercise })) };
    })
    .addCase(resetExercisesTags, (state) => {
      state.currentExercise.tags = noTags;
    })
    .addCase(setEditExerciseData, (state, { payload: { exercise } }) => {
      const { id, tags, originalTags } = state.currentExercise;
      const isChoosing = id === exercise.id && originalTags !== undefined && !isDeepEqual(tags, originalTags);
      change(state, exercise.id, { tags: [], ...exercise });
      if (isChoosing) state.currentExercise.tags = tags;
    })
    .addCase(updateExercise, (state, { payload: { id, data } }) => change(state, id, data)),
);
