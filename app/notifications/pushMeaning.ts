import { noOp } from '@/core/actions';
import type { Action } from '@/base/effects/epic';
import * as User from '@/base/account/selectors';
import { refreshCalendar } from '@/feature/calendar/actions';
import { openCardio } from '@/feature/cardio/actions';
import { openComment } from '@/feature/comments/actions';
import { getExercise, updateSearch } from '@/feature/exercises/editorActions';
import { openSearchExercise } from '@/feature/exercises/searchActions';
import { fetchGoals, openAllGoals } from '@/feature/goals/actions';
import { updateHabitPlans } from '@/feature/habits/actions';
import { authorizeSSOLogin } from '@/feature/login/actions';
import { storeMfpSyncError } from '@/feature/nutrition/actions';
import { threadInSight } from '@/feature/messenger/selectors';
import { offersExerciseLibrary, offersPublicProfile, offersWelcomeVideo } from '@/feature/settings/trainerMenu';
import {
  openProfileVideo,
  openWelcomeVideo,
  updateProfileVideo,
  updateWelcomeVideo,
} from '@/feature/trainerVideos/actions';
import { refreshTrainingAndMealPlan } from '@/feature/trainingPlans/actions';
import { openNewGroupById, userGroupGetList } from '@/feature/userGroups/actions';
import { openDailyWorkout } from '@/feature/workout/actions';
import { navigateTo } from '@/navigation/actions';
import { openTab } from '@/navigation/tabs/actions';
import type { ReceivedNotification } from '@/platform/push/types';
import type { RootState } from '@/root/types';
import { switchIntoThread } from './center/actions';
import { openThread } from './inlineReplyError';
import type { PopupMessage } from './popup/showPopup';
import * as push from './pushActions';
import { readPushRecord, type PushRecord } from './pushRecord';

/** What a notification asks of the app. */
export interface Meaning {
  /** Brings up to date what it is about, however it arrived. */
  refresh?: Action[];
  /** Shows it, when the user presses the notification or the app's own banner. Without it there is no banner. */
  open?: Action | null;
  /** What a pressed notification does; `refresh` and `open` when absent. */
  pressed?: Action[];
  /** Differs from the notification's own texts. */
  banner?: Pick<PopupMessage, 'title' | 'limit'>;
}

interface Context {
  state: RootState;
  notification: ReceivedNotification;
  record: PushRecord;
}
type Read = (context: Context) => Meaning | null;
export type PushAction = ReturnType<(typeof push)[keyof typeof push]>;

const openPlans = () => openTab('Plans', true);
const openCalendarTab = () => openTab('Calendar', true);

const ifOffered =
  (isOffered: (state: RootState) => boolean, read: Read): Read =>
  (context) =>
    isOffered(context.state) ? read(context) : null;
const forClient = (read: Read) => ifOffered(User.isClient, read);

/** Whoever has the thread on screen sees it there. */
const elsewhere =
  (read: Read): Read =>
  (context) =>
    context.record.threadID === threadInSight(context.state) ? null : read(context);

/** A client's goals stand among the plans, where trainers have none. */
const openGoalTab: Read = ({ state, record: { clientID } }) => {
  if (User.isClient(state)) return { pressed: [fetchGoals(User.openAccountId(state)), openPlans()] };
  return clientID ? { pressed: [openAllGoals(clientID)] } : null;
};

const comment: Read = ({ record: { attachTo, attachType, attachToUser } }) =>
  attachTo && attachType ? { open: openComment({ attachTo, commentType: attachType, attachToUser }) } : null;

function isNew({ state, record }: Context): boolean {
  const newest = state.messenger.lastMessage[record.threadID ?? NaN];
  return typeof newest !== 'number' || newest < (record.messageID ?? Infinity);
}

const MEANINGS: Record<PushAction['type'], Read> = {
  PUSH_TRAINING_UPDATE_MEAL_PLAN: forClient(() => ({ refresh: [refreshTrainingAndMealPlan()], open: openPlans() })),
  PUSH_TRAINER_UPDATE_TRAINIG_PLAN: forClient(({ state }) => ({
    refresh: [refreshTrainingAndMealPlan(), fetchGoals(User.openAccountId(state), false), updateHabitPlans()],
    open: openPlans(),
  })),
  PUSH_TRAINER_UPDATE_CALENDAR: forClient(() => ({ refresh: [refreshCalendar()], open: openCalendarTab() })),
  PUSH_MFP_SYNC_FAILED: forClient(() => ({ refresh: [storeMfpSyncError()], open: navigateTo('MfpApp') })),
  PUSH_REFRESH_CAL: ({ state }) => ({ refresh: [User.isClient(state) ? refreshCalendar() : noOp()] }),
  PUSH_REFRESH_VIDEO_WELCOME_VIDEO: ifOffered(offersWelcomeVideo, () => ({
    refresh: [updateWelcomeVideo()],
    open: openWelcomeVideo(),
    pressed: [openWelcomeVideo()],
  })),
  PUSH_REFRESH_VIDEO_PROFILE_VIDEO: ifOffered(offersPublicProfile, () => ({
    refresh: [updateProfileVideo()],
    open: openProfileVideo(),
    pressed: [openProfileVideo()],
  })),
  PUSH_REFRESH_EXERCISE_VIDEO: ifOffered(offersExerciseLibrary, ({ state, record: { exerciseID } }) => {
    const isEdited = exerciseID !== undefined && state.manageExercise.currentExercise.id === exerciseID;
    return {
      refresh: [isEdited ? getExercise(exerciseID) : updateSearch()],
      open: openSearchExercise(),
      pressed: [openSearchExercise()],
    };
  }),
  PUSH_WORKOUT_OPEN: ({ record: { dailyWorkoutID: id, clientID, workoutType } }) => {
    if (!id) return null;
    const isCardio = workoutType === 'cardio';
    return {
      open: isCardio
        ? openCardio(id, clientID)
        : openDailyWorkout({ id, clientID, qdUsageInfo: { from: 'notifCenter' } }),
    };
  },
  PUSH_TEXT_GOAL_OPEN: openGoalTab,
  PUSH_WEIGHT_GOAL_OPEN: openGoalTab,
  PUSH_APP_OPEN: ({ notification, record: { type } }) => {
    if (type === 'hitTextGoal') return { refresh: [push.hitTextGoal({ notification })] };
    if (type === 'goal.nutrition.updated') return { refresh: [push.openGoals({ notification })] };
    return { open: noOp(), pressed: [] };
  },
  PUSH_LOCAL_OPEN_CALENDAR: forClient(({ notification: { data } }) => ({
    open: openCalendarTab(),
    banner: { title: 'Reminder', limit: Number(data.limit) },
  })),
  PUSH_COMMENT_ADD: comment,
  PUSH_COMMENT_REACTION: comment,
  PUSH_MSG_OPEN: ({ notification, record: { type } }) => {
    const kinds = {
      'msg.reaction': push.msgReaction,
      'msg.addUser': push.msgAddUser,
      'msg.new': push.msgNew,
      hitTextGoal: push.hitTextGoal,
    };
    const kind = type && Object.hasOwn(kinds, type) ? kinds[type as keyof typeof kinds] : push.msgOpenDialog;
    return { refresh: [kind({ notification })] };
  },
  PUSH_TYPE_MSG_OPEN: elsewhere(({ record }) => {
    const open = openThread(record);
    return open && { pressed: [open] };
  }),
  PUSH_TYPE_MSG_REACTION: elsewhere(({ record }) => ({ open: openThread(record) })),
  PUSH_TYPE_MSG_ADD_USER: ({ record: { userGroupID } }) =>
    userGroupID ? { refresh: [userGroupGetList()], open: openNewGroupById(userGroupID) } : null,
  PUSH_TYPE_MSG_NEW: elsewhere((context) => {
    const open = openThread(context.record);
    // What is known already needs no banner. Whoever presses wants to see it all the same.
    return open && { open: isNew(context) ? open : null, pressed: [open] };
  }),
  PUSH_TYPE_HIT_TEXT_GOAL: ({ notification: { message }, record }) => ({
    open: switchIntoThread({ data: record, message: message.body, title: message.title }),
  }),
  PUSH_TYPE_OPEN_GOALS: ({ record }) => ({ open: openAllGoals(record.clientID) }),
  PUSH_TYPE_SSO_LOGIN: ({ state, record: { loginToken, userID } }) =>
    !User.signedInId(state) && loginToken ? { pressed: [authorizeSSOLogin(loginToken, userID)] } : null,
};

/** Null when it concerns nobody here. */
export const readMeaning = ({ type, payload: { notification } }: PushAction, state: RootState): Meaning | null =>
  MEANINGS[type]({ state, notification, record: readPushRecord(notification.data) });
