import { busyEpic } from '@/base/busy/whileBusy';
import { infoEpic, itemNotFoundEpic } from '@/base/alerts/epics';
import { appointmentsEpic } from '@/feature/appointments/epics';
import { bodyStatsEpic } from '@/feature/bodyStats/epics';
import { brandingEpic, groupSettingsEpic } from '@/feature/branding/epics';
import { calendarEpics } from '@/feature/calendar/epics';
import { moveItemEpic } from '@/feature/calendar/moveEpic';
import { cardioEpics } from '@/feature/cardio/epics';
import { clientPickerEpic } from '@/feature/clientPicker/clientPickerEpic';
import { activeClientsEpic } from '@/feature/clients/epics/activeClients';
import { assignmentEpic } from '@/feature/clientAdmin/epics/assignment';
import { clientAccountEpic } from '@/feature/clientAdmin/epics/clientAccount';
import { clientFilterEpic } from '@/feature/clients/epics/filter';
import { clientListEpic } from '@/feature/clients/epics/list';
import { locationTrainerPickerEpic } from '@/feature/clientAdmin/epics/pickers';
import { userTrainersEpic } from '@/feature/trainers/epics';
import { connectAppsEpic } from '@/feature/connectApps/epics/connectAppsEpic';
import { fitbitEpic } from '@/feature/connectApps/epics/fitbitEpic';
import { mfpEpic } from '@/feature/connectApps/epics/mfpEpic';
import { withingsEpic } from '@/feature/connectApps/epics/withingsEpic';
import { clientDashboardEpic } from '@/feature/dashboard/epics/dashboardEpic';
import { masterImportEpics } from '@/feature/masterImport/epics';
import { exerciseDetailsEpics } from '@/feature/exercises/detailsEpics';
import { manageExerciseEpics } from '@/feature/exercises/editorEpics';
import { exerciseImagesEpics } from '@/feature/exercises/imageEpics';
import { exerciseSearchEpics } from '@/feature/exercises/searchEpics';
import { attachmentEpic } from '@/feature/files/attachmentEpic';
import { downloadProfileImageEpic } from '@/feature/files/profileImageEpic';
import { uploaderEpic } from '@/feature/files/uploaderEpic';
import { fmsEpic } from '@/feature/fms/epics';
import { healthDataEpic } from '@/feature/healthData/epics';
import { goalsEpic } from '@/feature/goals/epics';
import { graphsEpic } from '@/feature/graphs/epics';
import { guideEpic } from '@/feature/guides/epics';
import { habitsEpic } from '@/feature/habits/epics';
import { locationEpic } from '@/feature/location/epics';
import { loginEpic } from '@/feature/login/epics/account';
import { resetPasswordEpic } from '@/feature/login/epics/resetPassword';
import { enterpriseLoginEpic } from '@/feature/login/epics/partner';
import { authorizeEpic, checkMultipleGroupsEpic } from '@/feature/login/epics/signIn';
import { logoutEpic } from '@/feature/login/epics/signOut';
import { loginSequenceEpic } from '@/feature/loginSequence/epics';
import { mealPlanEpics } from '@/feature/mealPlans/epics';
import { autoMessageEpic } from '@/feature/messenger/epics/autoMessageEpic';
import { messengerEpic } from '@/feature/messenger/epics/messengerEpic';
import { trainerNotesEpic } from '@/feature/notes/epics';
import { nutritionEpic } from '@/feature/nutrition/epics';
import { paymentInfoEpic } from '@/feature/payment/epics';
import { phoneContactsEpic } from '@/feature/phoneContacts/epics';
import { photosEpic } from '@/feature/photos/epics';
import { productStoreEpic } from '@/feature/products/epics';
import { profileEpic } from '@/feature/profile/epics';
import { programEpics } from '@/feature/programs/epics';
import { userEpic } from '@/feature/settings/epics/userEpic';
import { unitsHeaderEpic } from '@/feature/settings/unitsHeaderEpic';
import { summaryEpics } from '@/feature/summary/epics';
import { commentEpic } from '@/feature/comments/epic';
import { clientContextEpic, sessionEpic } from '@/feature/session/epics';
import { profileVideoEpic, welcomeVideoEpic } from '@/feature/trainerVideos/epics';
import { emailAppSupportEpic, supportTicketEpic } from '@/feature/support/epics';
import { trainingPlanEpics } from '@/feature/trainingPlans/epics';
import { userGroupEpic } from '@/feature/userGroups/epics';
import { rpeEpics } from '@/feature/workout/saveEpics';
import { dailyWorkoutEpics } from '@/feature/workout/scheduleEpics';
import { workoutBuilderEpics } from '@/feature/workoutBuilder/epics';
import { workoutDefEpics } from '@/feature/workoutDef/epics';
import { timelineEpic } from '@/feature/timeline/epics';
import { userTagEpic } from '@/feature/userTags/epics';
import { rehydrateEpics } from '@/lifecycle/rehydrateEpics';
import { tokenRefreshEpic } from '@/lifecycle/tokenRefresh';
import { usageEventEpic } from '@/lifecycle/usageEpic';
import { appStateEpics } from '@/lifecycle/appStateEpics';
import { crashReportingEpics, recoverFromErrorEpic } from '@/lifecycle/crashEpics';
import { sessionCountEpic } from '@/lifecycle/sessionEpics';
import { connectivityEpic } from '@/live/connectivity/epic';
import { webSocketEpic } from '@/live/epics';
import { networkQueueEpic, syncQueueEpic } from '@/live/queues/epics';
import { tabEpics } from '@/navigation/tabs/epics';
import { workflowEpic } from '@/navigation/workflow/epic';
import { deepLinkEpic } from '@/navigation/deepLinks/epic';
import { deviceEpic } from '@/notifications/deviceEpic';
import { notificationCenterEpic } from '@/notifications/center/epic';
import { reminderEpic } from '@/notifications/reminders/epic';
import { pushNotificationEpic } from '@/notifications/pushEpic';
import type { AppEpic } from './types';

/**
 * In the order in which epics hear of an action. It counts: what one gives at once is handled by all before the next one
 * sees the action that caused it.
 */
export const rootEpics: AppEpic[] = [
  logoutEpic,
  resetPasswordEpic,
  infoEpic,
  busyEpic,
  authorizeEpic,
  loginEpic,
  loginSequenceEpic,
  tokenRefreshEpic,
  groupSettingsEpic,
  checkMultipleGroupsEpic,
  brandingEpic,
  enterpriseLoginEpic,
  workflowEpic,
  downloadProfileImageEpic,
  networkQueueEpic,
  syncQueueEpic,
  // Before all that ask for figures in the user's units.
  unitsHeaderEpic,
  bodyStatsEpic,
  dailyWorkoutEpics,
  workoutDefEpics,
  calendarEpics,
  exerciseImagesEpics,
  fmsEpic,
  trainingPlanEpics,
  moveItemEpic,
  nutritionEpic,
  goalsEpic,
  habitsEpic,
  healthDataEpic,
  mealPlanEpics,
  sessionEpic,
  userEpic,
  activeClientsEpic,
  clientAccountEpic,
  assignmentEpic,
  sessionCountEpic,
  userTrainersEpic,
  cardioEpics,
  messengerEpic,
  userGroupEpic,
  summaryEpics,
  clientPickerEpic,
  clientContextEpic,
  locationTrainerPickerEpic,
  appointmentsEpic,
  photosEpic,
  exerciseDetailsEpics,
  deviceEpic,
  uploaderEpic,
  graphsEpic,
  profileEpic,
  attachmentEpic,
  trainerNotesEpic,
  clientListEpic,
  phoneContactsEpic,
  clientFilterEpic,
  reminderEpic,
  welcomeVideoEpic,
  profileVideoEpic,
  tabEpics,
  appStateEpics,
  paymentInfoEpic,
  webSocketEpic,
  programEpics,
  autoMessageEpic,
  pushNotificationEpic,
  connectAppsEpic,
  mfpEpic,
  withingsEpic,
  fitbitEpic,
  locationEpic,
  manageExerciseEpics,
  exerciseSearchEpics,
  userTagEpic,
  timelineEpic,
  connectivityEpic,
  notificationCenterEpic,
  rpeEpics,
  commentEpic,
  itemNotFoundEpic,
  workoutBuilderEpics,
  clientDashboardEpic,
  supportTicketEpic,
  guideEpic,
  deepLinkEpic,
  usageEventEpic,
  recoverFromErrorEpic,
  crashReportingEpics,
  productStoreEpic,
  masterImportEpics,
  emailAppSupportEpic,
  rehydrateEpics,
];
