import type { NotificationData } from '@/platform/push/types';

/** What a notification of the service is about: the JSON text "action" among its data. */
export interface PushRecord {
  /** One of `ACTION`; absent when the notification only opens a page. */
  action?: string;
  /** What exactly happened. */
  type?: string;
  openURL?: string;
  threadID?: number;
  userGroupID?: number;
  messageID?: number;
  dailyWorkoutID?: number;
  /** "cardio" for what is no workout in spite of its id. */
  workoutType?: string;
  clientID?: number;
  exerciseID?: number;
  attachType?: string;
  attachTo?: number;
  attachToUser?: number;
  loginToken?: string;
  userID?: number;
}

export const ACTION = {
  TRAINER_UPDATE_TRAINIG_PLAN: 'trainerUpdate.trainingPlan',
  TRAINING_UPDATE_MEAL_PLAN: 'trainerUpdate.mealPlan',
  TRAINER_UPDATE_CALENDAR: 'trainerUpdate.calendar',
  MFP_SYNC_FAILED: 'mfpSyncFailed',
  REFRESH_CAL: 'refreshCal',
  MSG_OPEN: 'msg.open',
  REFRESH_VIDEO_WELCOME_VIDEO: 'refreshVideo.welcomeVideo',
  REFRESH_VIDEO_PROFILE_VIDEO: 'refreshVideo.profileVideo',
  REFRESH_VIDEO_EXERCISE_VIDEO: 'refreshVideo.exerciseVideo',
  WORKOUT_OPEN: 'workout.open',
  DAILYWORKOUT_OPEN: 'dailyWorkout.open',
  APP_OPEN: 'app.open',
  TEXT_GOAL_OPEN: 'goal.textGoal.updated',
  WEIGHT_GOAL_OPEN: 'goal.weightGoal.updated',
  LOCAL_OPEN_CALENDAR: 'calendar.open',
  COMMENT_REACTION: 'comment.reaction',
  COMMENT_ADD: 'comment.add',
  LOGIN: 'login',
  PERSONAL_BEST: 'personalBest',
} as const;

const IDS = /ID$|^attachTo/;

/** Empty when the notification says nothing that can be read. Ids come as numbers or, out of a link, as texts. */
export function readPushRecord({ action }: NotificationData): PushRecord {
  try {
    return (
      (JSON.parse(String(action), (name, value: unknown) =>
        IDS.test(name) && typeof value === 'string' && /^\d+$/.test(value) ? Number(value) : value,
      ) as PushRecord) ?? {}
    );
  } catch {
    return {};
  }
}
