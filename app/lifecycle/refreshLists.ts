import { clearCached, noOp } from '@/core/actions';
import type { Action } from '@/base/effects/epic';
import * as User from '@/base/account/selectors';
import { getGroupSettings } from '@/feature/branding/actions';
import { refreshCalendar } from '@/feature/calendar/actions';
import { refreshClientFilter, refreshClientList } from '@/feature/clients/actions';
import { getFitbitBannerInfo } from '@/feature/connectApps/actions';
import { checkDevicesConnectivity, relaunchHealthDataQueue } from '@/feature/healthData/actions';
import { getLocation } from '@/feature/location/actions';
import {
  getPmThread,
  getTotalUnreadCount,
  refreshMessengerThreads,
  updateOpenedMessageThread,
} from '@/feature/messenger/actions';
import { refreshPaymentAccount } from '@/feature/payment/actions';
import { getUserLocations } from '@/feature/profile/actions';
import { refreshOverviewData } from '@/feature/timeline/actions';
import { refreshTrainingAndMealPlan } from '@/feature/trainingPlans/actions';
import { userGroupGetList } from '@/feature/userGroups/actions';
import { webSocketConnect } from '@/live/actions';
import { configPushNotification, devicePing } from '@/notifications/actions';
import type { RootState } from '@/root/types';
import { sessionCheckIn } from './actions';

/** A client's private thread with the trainer is always at hand. */
function getTrainersThread(state: RootState): Action {
  const { trainerID } = User.profile(state);
  return User.isClient(state) && trainerID ? getPmThread(trainerID) : noOp();
}

/** After a start or a long absence. The order counts: some features build on what those before them have asked for. */
export const fullRefresh = (state: RootState): Action[] => [
  webSocketConnect(),
  configPushNotification(),
  devicePing(),
  clearCached(),
  sessionCheckIn(),
  checkDevicesConnectivity(),
  updateOpenedMessageThread(),
  getGroupSettings(),
  getFitbitBannerInfo(),
  getTotalUnreadCount(),
  refreshMessengerThreads(),
  userGroupGetList(),
  refreshClientFilter(),
  refreshClientList(),
  refreshCalendar(),
  refreshTrainingAndMealPlan(),
  refreshPaymentAccount(),
  User.isTrainer(state) ? getUserLocations() : getLocation(),
  getTrainersThread(state),
  relaunchHealthDataQueue(),
];

export const resume = (state: RootState, recordState: Action): Action[] => [
  webSocketConnect(),
  configPushNotification(),
  devicePing(),
  updateOpenedMessageThread(),
  getTotalUnreadCount(),
  refreshCalendar(),
  refreshMessengerThreads(),
  userGroupGetList(),
  getTrainersThread(state),
  refreshOverviewData(),
  recordState,
  sessionCheckIn(),
];

export const shortResume = (recordState: Action): Action[] => [
  webSocketConnect(),
  updateOpenedMessageThread(),
  refreshMessengerThreads(),
  getTotalUnreadCount(),
  recordState,
  sessionCheckIn(),
];
