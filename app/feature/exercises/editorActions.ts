import { createAction } from '@reduxjs/toolkit';
import type { ExerciseTag, LibraryExercise } from '@/api/workoutRecord';
import type { EditedExercise, ExerciseVideoFile } from './editorModel';

// What the editor is asked to do.

/** Opens an exercise in the editor; with `selectable` it can be chosen there for a workout. */
export const openEditExercise = createAction(
  'OPEN_EDIT_EXERCISE',
  (id: number, selectable?: boolean, singleChoice?: boolean) => ({ payload: { id, selectable, singleChoice } }),
);
/** Begins a new exercise, which may have a video already. */
export const openNewExercise = createAction(
  'OPEN_NEW_EXERCISE',
  (name: string, fileInfo: Partial<ExerciseVideoFile> = {}) => ({ payload: { name, fileInfo } }),
);
export const openEditTags = createAction('OPEN_EDIT_TAGS', (id: number) => ({ payload: { id } }));
/** Loads an exercise into the working copy. */
export const getExercise = createAction('GET_EXERCISE', (id: number) => ({ payload: { id } }));
/** Gives the working copy a tag, or takes it away. */
export const updateTag = createAction('EXERCISE_TAG_UPDATE', (type: string, value: string, singleChoice = false) => ({
  payload: { type, value, singleChoice },
}));
export const addNewExercise = createAction<
  Pick<EditedExercise, 'name' | 'description' | 'recordType' | 'fileInfo'> & { tags: ExerciseTag[] }
>('ADD_NEW_EXERCISE');
/** Only what has changed is given. */
export const saveExistingExercise = createAction(
  'SAVE_EXISTING_EXERCISE',
  (id: number, data: Partial<LibraryExercise>) => ({ payload: { id, data } }),
);
export const deleteExercise = createAction('DELETE_EXERCISE', (id: number) => ({ payload: { id } }));
/** An exercise changed: the searches that may show it run again. */
export const updateSearch = createAction('UPDATE_SEARCH');

// Its video.

/** Queues a video for an exercise. */
export const convertExerciseVideo = createAction(
  'CONVERT_EXERCISE_VIDEO',
  (fileInfo: ExerciseVideoFile, exerciseId: number) => ({ payload: { fileInfo, exerciseId } }),
);
/** The service has the video of this exercise. */
export const videoFinishUpload = createAction('VIDEO_FINISH_UPLOAD', (id: number) => ({ payload: { id } }));
export const removeVideo = createAction('REMOVE_EXERCISE_VIDEO', (id: number) => ({ payload: { id } }));

// What the working copy holds.

/** Members given replace those of the working copy. */
export const updateCurrentExercise = createAction('UPDATE_CURRENT_EXERCISE', (data: Partial<EditedExercise>) => ({
  payload: { data },
}));
/** Without an exercise the working copy is a new one. */
export const resetCurrentExercise = createAction(
  'RESET_CURRENT_EXERCISE',
  (exercise?: Pick<LibraryExercise, 'id'> & Partial<LibraryExercise>) => ({ payload: { currentExercise: exercise } }),
);
export const resetExercisesTags = createAction('RESET_EXERCISES_TAGS');
/** What the service tells of an exercise. It counts while that one is open. */
export const setEditExerciseData = createAction('SET_EDIT_EXERCISE_DATA', (exercise: LibraryExercise) => ({
  payload: { exercise },
}));
