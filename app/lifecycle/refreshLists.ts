import { clearCached, noOp } from '@/core/actions';
import type { Action } from '@/base/effects/epic';
import * as User from '@/base/account/selectors';
import { getGroupSettings } from '@/feature/branding/actions';
import { updateBodyStatsByID } from '@/feature/bodyStats/actions';
import { refreshCalendar } from '@/feature/calendar/actions';
import { updateCardio } from '@/feature/cardio/actions';
import { userGetConsultation } from '@/feature/clientAdmin/actions';
import { refreshClientFilter, refreshClientList } from '@/feature/clients/actions';
import { getFitbitBannerInfo } from '@/feature/connectApps/actions';
import { refreshDashboard } from '@/feature/dashboard/actions';
import { updateFms } from '@/feature/fms/actions';
import { getCurrentHabitsGoals, getDailyItemHabitByID } from '@/feature/habits/actions';
import { checkDevicesConnectivity, relaunchHealthDataQueue } from '@/feature/healthData/actions';
import { getLocation } from '@/feature/location/actions';
import {
  getPmThread,
  getTotalUnreadCount,
  refreshMessengerThreads,
  updateOpenedMessageThread,
} from '@/feature/messenger/actions';
import { getTrainerNotes } from '@/feature/notes/actions';
import { refreshPaymentAccount } from '@/feature/payment/actions';
import { getUserLocations, updateUserProfile } from '@/feature/profile/actions';
import { refreshOverviewData } from '@/feature/timeline/actions';
import { refreshTrainingAndMealPlan } from '@/feature/trainingPlans/actions';
import { userGroupGetList } from '@/feature/userGroups/actions';
import { getDailyWorkout } from '@/feature/workout/actions';
import { webSocketConnect } from '@/live/actions';
import { configPushNotification, devicePing } from '@/notifications/actions';
import type { RootState } from '@/root/types';
import { sessionCheckIn } from './actions';
import type { Occasion } from './model';

/** A client's private thread with the trainer is always at hand. */
function getTrainersThread(state: RootState): Action {
  const { trainerID } = User.profile(state);
  return User.isClient(state) && trainerID ? getPmThread(trainerID) : noOp();
}

/** The home of a client, which has asked for all of this itself when it was first drawn. */
const refreshHome = (state: RootState) =>
  User.isClientSession(state) ? [refreshDashboard(), getCurrentHabitsGoals()] : [];

/** What the screens of these save takes the place of what was done on another device: they must know it. */
const refreshOpenItems = (state: RootState): Action[] =>
  state.nav.routes.flatMap(({ routeName, params = {} }): Action[] => {
    const id = Number(params.workoutId ?? params.id);
    const userID = User.ownerOf(state, params.clientID);
    switch (routeName) {
      case 'WorkoutTracker':
        return [getDailyWorkout(id, Number(params.messageID) || undefined, userID, Boolean(state.workout.data[id]))];
      case 'Cardio':
        return [updateCardio(id, userID, Boolean(state.cardio.cardioById[id]))];
      case 'BodyStatsInfo':
      case 'BodyStats':
        return [updateBodyStatsByID(id, userID, Boolean(state.bodyStats.data[id]))];
      case 'FMS':
      case 'FMSEdit':
        return [updateFms(id, userID)];
      case 'PreviewHabit':
        return [getDailyItemHabitByID(userID, id, true)];
      case 'UserTags':
        return [updateUserProfile(id)];
      case 'Certifications':
      case 'ServicesOffered':
        return [updateUserProfile()];
      case 'Profile':
      case 'TrainerNotes':
        return [
          ...(state.notes.byId[id] ? [getTrainerNotes(id, true)] : []),
          ...(state.user.userConsulation[id] === undefined ? [] : [userGetConsultation(id, true)]),
        ];
      default:
        return [];
    }
  });

const ALWAYS: Occasion[] = ['start', 'hours', 'minutes', 'seconds'];
const AFTER_MINUTES: Occasion[] = ['start', 'hours', 'minutes'];
const AFTER_HOURS: Occasion[] = ['start', 'hours'];

/** What is asked for anew, and when. The order counts: some features build on what those before them have asked for. */
const steps = (state: RootState): [Occasion[], ...Action[]][] => [
  [ALWAYS, webSocketConnect()],
  [AFTER_MINUTES, configPushNotification(), devicePing()],
  [AFTER_HOURS, clearCached()],
  [ALWAYS, sessionCheckIn()],
  [AFTER_HOURS, checkDevicesConnectivity()],
  [ALWAYS, updateOpenedMessageThread()],
  [AFTER_HOURS, getGroupSettings(), getFitbitBannerInfo()],
  [ALWAYS, getTotalUnreadCount(), refreshMessengerThreads()],
  [AFTER_MINUTES, userGroupGetList()],
  [AFTER_HOURS, refreshClientFilter(), refreshClientList()],
  // Phones keep to themselves what a notification told of these in the background.
  [[...AFTER_MINUTES, 'midnight'], refreshCalendar(), refreshTrainingAndMealPlan()],
  [['hours', 'minutes', 'midnight'], ...refreshHome(state)],
  [['hours', 'minutes'], ...refreshOpenItems(state)],
  [AFTER_MINUTES, refreshOverviewData()],
  [AFTER_HOURS, refreshPaymentAccount(), User.isTrainer(state) ? getUserLocations() : getLocation()],
  [AFTER_MINUTES, getTrainersThread(state)],
  [AFTER_HOURS, relaunchHealthDataQueue()],
];

/** Each once, also for several occasions. */
export const refreshList = (state: RootState, ...now: Occasion[]): Action[] =>
  steps(state).flatMap(([occasions, ...actions]) => (now.some((one) => occasions.includes(one)) ? actions : []));
