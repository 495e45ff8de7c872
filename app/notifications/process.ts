import type { Dispatch } from 'redux';
import { canOpenLink, openLink } from '@/platform/links';
import type { ReceivedNotification } from '@/platform/push/types';
import { handleInlineReplyError } from './inlineReplyError';
import * as push from './pushActions';
import { ACTION, readPushRecord } from './pushRecord';

type PushAction = (typeof push)[keyof typeof push];

const byName: Record<string, PushAction> = {
  [ACTION.TRAINER_UPDATE_TRAINIG_PLAN]: push.trainerUpdateTrainigPlan,
  [ACTION.TRAINING_UPDATE_MEAL_PLAN]: push.trainerUpdateMealPlan,
  [ACTION.TRAINER_UPDATE_CALENDAR]: push.trainerUpdateCalendar,
  [ACTION.REFRESH_CAL]: push.refreshCal,
  [ACTION.MSG_OPEN]: push.msgOpen,
  [ACTION.REFRESH_VIDEO_WELCOME_VIDEO]: push.refreshWelcomeVideo,
  [ACTION.REFRESH_VIDEO_PROFILE_VIDEO]: push.refreshProfileVideo,
  [ACTION.REFRESH_VIDEO_EXERCISE_VIDEO]: push.refreshExerciseVideo,
  [ACTION.WORKOUT_OPEN]: push.workoutOpen,
  [ACTION.DAILYWORKOUT_OPEN]: push.workoutOpen,
  [ACTION.COMMENT_ADD]: push.pushCommentAdd,
  [ACTION.COMMENT_REACTION]: push.pushCommentReaction,
  [ACTION.LOGIN]: push.ssoLogin,
};

/** What "app.open" means by its type. */
const byType: Record<string, PushAction> = {
  [ACTION.TEXT_GOAL_OPEN]: push.textGoalOpen,
  [ACTION.WEIGHT_GOAL_OPEN]: push.weightGoalOpen,
  [ACTION.PERSONAL_BEST]: push.workoutOpen,
  [ACTION.MFP_SYNC_FAILED]: push.pushMfpSyncFailed,
};

const lookUp = (table: Record<string, PushAction>, name = '') => (Object.hasOwn(table, name) ? table[name] : undefined);

/** Whoever makes a link or a notification must not start other apps with it. */
const WEB = /^https?:\/\//i;

async function openOutside(link: string): Promise<void> {
  if (WEB.test(link) && (await canOpenLink(link))) await openLink(link);
}

/** Every notification, press and link into the app comes here, and becomes the one action that names its meaning. */
export function processNotification(notification: ReceivedNotification, dispatch: Dispatch): void {
  if (handleInlineReplyError(dispatch, notification)) return;
  const { data } = notification;
  if (data.local) {
    // Any other, such as the timer's, only brings the app forward.
    if (data.action === ACTION.LOCAL_OPEN_CALENDAR) dispatch(push.openCalendar({ notification }));
    return;
  }
  const { action, type, openURL } = readPushRecord(data);
  if (!action) {
    if (openURL) openOutside(openURL).catch(() => undefined);
    return;
  }
  const creator = action === ACTION.APP_OPEN ? (lookUp(byType, type) ?? push.appOpen) : lookUp(byName, action);
  if (creator) dispatch(creator({ notification }));
}
