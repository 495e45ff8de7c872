import { createAction } from '@reduxjs/toolkit';
import type { LiveWorkoutStatus, Post, PostedWorkout } from '../model';

// Workouts that are posted into a thread.

/** Lets the trainer choose the workout. */
export const openImportMasterWorkoutsFromMessenger = createAction<Post>('OPEN_IMPORT_MASTER_WORKOUTS_FROM_MESSENGER');
/** Posts the chosen workout. */
export const postSelectedWorkout = createAction(
  'POST_SELECTED_WORKOUT',
  (comment: string, threadID: number, workout: PostedWorkout) => ({ payload: { comment, threadID, workout } }),
);
export const fetchWorkoutItem = createAction('FETCH_WORKOUT_ITEM', (workoutID: number) => ({ payload: { workoutID } }));
/** Loads who does the workout of a post, and who has done it. */
export const handleWodWorkoutStatus = createAction('HANDLE_WOD_WORKOUT_STATUS', (messageID: number) => ({
  payload: { messageID },
}));
/** Loads one page of them, which replaces those that are known. */
export const fetchWODWorkoutStatus = createAction(
  'FETCH_WOD_WORKOUT_STATUS',
  (messageID: number, statusType: LiveWorkoutStatus, start = 0, count = 5) => ({
    payload: { messageID, statusType, start, count },
  }),
);
export const fetchMoreWODWorkoutStatus = createAction(
  'FETCH_MORE_WOD_WORKOUT_STATUS',
  (messageID: number, statusType: 'started' | 'finished') => ({ payload: { messageID, statusType } }),
);
