import { infoEpic } from '../feature/alerts/epics';
import { brandingEpic, groupSettingsEpic } from '../feature/branding/epics';
import { loginEpic } from '../feature/login/epics/account';
import { resetPasswordEpic } from '../feature/login/epics/resetPassword';
import { enterpriseLoginEpic } from '../feature/login/epics/partner';
import { authorizeEpic, checkMultipleGroupsEpic } from '../feature/login/epics/signIn';
import { logoutEpic } from '../feature/login/epics/signOut';
import { loginSequenceEpic } from '../feature/loginSequence/epics';
import { messengerEpic } from '../feature/messenger/epics';
import { unitsHeaderEpic } from '../feature/settings/unitsHeaderEpic';
import { userGroupEpic } from '../feature/userGroups/epics';
import { firstScreenEpic } from '../lifecycle/firstScreen';
import { rehydrateEpics } from '../lifecycle/rehydrateEpics';
import { tokenRefreshEpic } from '../lifecycle/tokenRefresh';
import { connectivityEpic } from '../live/connectivity/epic';
import { webSocketEpic } from '../live/epics';
import { networkQueueEpic, syncQueueEpic } from '../live/queues/epics';
import { workflowEpic } from '../navigation/workflow/epic';
import type { AppEpic } from './types';

/**
 * The order counts: what an epic gives at once is handled before the next one sees the action. The whole order, of
 * which each epic joins when its feature is built:
 * logoutEpic, resetPasswordEpic, infoEpic, authorizeEpic, loginEpic, loginSequenceEpic, tokenRefreshEpic,
 * firstScreenEpic, groupSettingsEpic, checkMultipleGroupsEpic, brandingEpic, enterpriseLoginEpic, downloadFileEpic,
 * workflowEpic, downloadProfileImageEpic, networkQueueEpic, syncQueueEpic, bodyStatsEpic, dailyWorkoutEpics, calendarEpics,
 * exerciseImagesEpics, fmsEpic, trainingPlanEpics, moveItemEpic, nutritionEpic, goalsEpic, habitsEpic, healthDataEpic,
 * mealPlanEpics, sessionEpic, userEpic, sessionCountEpic, userTrainersEpic, unitsHeaderEpic, cardioEpics,
 * appLoggedInEpic, messengerEpic, userGroupEpic, summaryEpics, clientPickerEpic, clientContextEpic,
 * locationTrainerPickerEpic, appointmentsEpic, photosEpic, exerciseDetailsEpics, deviceEpic, uploaderEpic, graphsEpic,
 * profileEpic, attachmentEpic, trainerNotesEpic, clientListEpic, clientFilterEpic, reminderEpic, welcomeVideoEpic,
 * profileVideoEpic, tabEpics, appStateEpics, paymentInfoEpic, webSocketEpic, programEpics, autoMessageEpic,
 * pushNotificationEpic, connectAppsEpic, mfpEpic, withingsEpic, fitbitEpic, locationEpic, manageExerciseEpics,
 * exerciseSearchEpics, userTagEpic, timelineEpic, connectivityEpic, notificationCenterEpic, rpeEpics, commentEpic,
 * itemNotFoundEpic, workoutBuilderEpics, clientDashboardEpic, supportTicketEpic, guideEpic, deepLinkEpic,
 * usageEventEpic, recoverFromErrorEpic, crashReportingEpics, productStoreEpic, masterImportEpics, emailAppSupportEpic,
 * rehydrateEpics
 */
export const rootEpics: AppEpic[] = [
  logoutEpic,
  resetPasswordEpic,
  infoEpic,
  authorizeEpic,
  loginEpic,
  loginSequenceEpic,
  tokenRefreshEpic,
  firstScreenEpic,
  groupSettingsEpic,
  checkMultipleGroupsEpic,
  brandingEpic,
  enterpriseLoginEpic,
  workflowEpic,
  networkQueueEpic,
  syncQueueEpic,
  unitsHeaderEpic,
  messengerEpic,
  userGroupEpic,
  webSocketEpic,
  connectivityEpic,
  rehydrateEpics,
];
