import { createAction } from '@reduxjs/toolkit';
import type { ReceivedNotification } from '@/platform/push/types';

/** Each names what a notification means. The effect then refreshes data, shows a banner, or opens a screen. */
const push = <Type extends string>(type: Type) => createAction<{ notification: ReceivedNotification }, Type>(type);

export const trainerUpdateTrainigPlan = push('PUSH_TRAINER_UPDATE_TRAINIG_PLAN');
export const trainerUpdateMealPlan = push('PUSH_TRAINING_UPDATE_MEAL_PLAN');
export const trainerUpdateCalendar = push('PUSH_TRAINER_UPDATE_CALENDAR');
export const pushMfpSyncFailed = push('PUSH_MFP_SYNC_FAILED');
export const refreshCal = push('PUSH_REFRESH_CAL');
export const msgOpen = push('PUSH_MSG_OPEN');
export const refreshWelcomeVideo = push('PUSH_REFRESH_VIDEO_WELCOME_VIDEO');
export const refreshProfileVideo = push('PUSH_REFRESH_VIDEO_PROFILE_VIDEO');
export const workoutOpen = push('PUSH_WORKOUT_OPEN');
export const textGoalOpen = push('PUSH_TEXT_GOAL_OPEN');
export const weightGoalOpen = push('PUSH_WEIGHT_GOAL_OPEN');
export const refreshExerciseVideo = push('PUSH_REFRESH_EXERCISE_VIDEO');
export const appOpen = push('PUSH_APP_OPEN');
export const openCalendar = push('PUSH_LOCAL_OPEN_CALENDAR');
export const pushCommentAdd = push('PUSH_COMMENT_ADD');
export const pushCommentReaction = push('PUSH_COMMENT_REACTION');
export const msgAddUser = push('PUSH_TYPE_MSG_ADD_USER');
export const msgOpenDialog = push('PUSH_TYPE_MSG_OPEN');
export const msgReaction = push('PUSH_TYPE_MSG_REACTION');
export const msgNew = push('PUSH_TYPE_MSG_NEW');
export const hitTextGoal = push('PUSH_TYPE_HIT_TEXT_GOAL');
export const openGoals = push('PUSH_TYPE_OPEN_GOALS');
export const ssoLogin = push('PUSH_TYPE_SSO_LOGIN');
