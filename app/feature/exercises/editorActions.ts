import { createAction } from '@reduxjs/toolkit';
import type { UploadQueueItem } from '@/feature/files/uploadModel';
import type { EditedExercise } from './editorModel';

/** Members given replace those of the working copy. */
export const updateCurrentExercise = createAction('UPDATE_CURRENT_EXERCISE', (data: Partial<EditedExercise>) => ({
  payload: { data },
}));
/** Without an exercise the working copy is a new one. */
export const resetCurrentExercise = createAction('RESET_CURRENT_EXERCISE', (exercise?: EditedExercise) => ({
  payload: { currentExercise: exercise },
}));
export const resetExercisesTags = createAction('RESET_EXERCISES_TAGS');
/** The id of an exercise, or "newExercise". */
export const showExerciseProgress = createAction(
  'MANAGE_EXERCISES_PROGRESS',
  (id: number | 'newExercise', inProgress: boolean) => ({ payload: { id, inProgress } }),
);

/** Loads an exercise into the working copy. */
export const getExercise = createAction('GET_EXERCISE', (id: number) => ({ payload: { id } }));
/** An exercise changed: the searches that may show it run again. */
export const updateSearch = createAction('UPDATE_SEARCH');
/** Sends a video of the upload queue. */
export const uploadExerciseVideo = createAction('UPLOAD_EXERCISE_VIDEO', (file: UploadQueueItem) => ({
  payload: { file },
}));

/** Opens an exercise in the editor; with `selectable` it can be chosen there for a workout. */
export const openEditExercise = createAction(
  'OPEN_EDIT_EXERCISE',
  (id: number, selectable?: boolean, singleChoice?: boolean) => ({ payload: { id, selectable, singleChoice } }),
);
/** Begins a new exercise, which may have a video already. */
export const openNewExercise = createAction('OPEN_NEW_EXERCISE', (name: string, fileInfo: object = {}) => ({
  payload: { name, fileInfo },
}));
