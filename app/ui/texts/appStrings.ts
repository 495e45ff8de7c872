import { attachment, liveFeed, notificationCenterStrings, timeline } from './activity';
import { appt, videoCall } from './appointments';
import { bodyStats, fms, graphView, photos } from './body';
import {
  allNotesStrings,
  clientActivation,
  clientFilter,
  clientList,
  clientPickerStrings,
  consultation,
  locationPicker,
  removeFilter,
  trainerNote,
  trainerOverview,
  trainerPicker,
  userTags,
} from './clients';
import {
  connectApps,
  connectedDeviceSync,
  facebook,
  fitbit,
  healthKit,
  preferedDataSource,
  withings,
} from './connectedApps';
import { addMenu, clientDashboard, configurableTiles, tabbedBar } from './dashboard';
import {
  addPicker,
  dailyItemStatus,
  datePicker,
  dialogs,
  moveItem,
  navbar,
  permission,
  selectPicker,
  session,
} from './dialogs';
import { goals, habit } from './goals';
import { groupAddNewMembers, groups } from './groups';
import { messenger, messengerReactionView, msgrNewBtn } from './messenger';
import { moreMenu as moreMenuRows, paymentInfo } from './moreMenu';
import { defaultConnectionNullScreen, nullScreen } from './nullScreens';
import { meals, mealsDetail, nutrition } from './nutrition';
import { certifications, profile, units, weeks } from './profile';
import {
  enterprise,
  loginScreen,
  onboarding,
  resetPasswordScreen,
  setupEmailNotification,
  setupProfilePicture,
  setupScreen,
  upgradingScreen,
} from './signIn';
import { rpe, summary } from './summary';
import { addons, infoMenu, socialMedia, userVoiceReminder, zendeskEmail } from './support';
import {
  cardio,
  cardioDetails,
  overlayWithButtons,
  trackerStrings,
  videoWorkout,
  workout,
  workoutInterval,
} from './tracking';
import { allPlansStrings, plansPage, trainingPlanStrings } from './trainingPlans';
import { cameraControls, flashControls, processingVideo, upload, uploader, videoWorkoutNullScreen } from './uploads';
import { profileVideo, videoUpload, welcomeVideo } from './videos';
import { manageExercise, workoutBuilder, workoutDef } from './workouts';

const moreMenu = { ...paymentInfo, ...moreMenuRows } as const;

/** Every text of the app, by section. Some sections start as a copy of others; what is given later wins. */
export const appStrings = {
  dialogs,
  navbar,
  moreMenu,
  paymentInfo,
  permission,
  defaultConnectionNullScreen,
  nullScreen: {
    ...nullScreen,
    connection: defaultConnectionNullScreen,
    dash: defaultConnectionNullScreen,
    plans: defaultConnectionNullScreen,
    calendar: defaultConnectionNullScreen,
  },
  session,
  dailyItemStatus,
  moveItem,
  datePicker,
  addPicker: { ...datePicker, ...addPicker },
  selectPicker: { ...datePicker, ...selectPicker },
  upload,
  uploader,
  processingVideo,
  videoWorkoutNullScreen,
  cameraControls,
  flashControls,

  messenger,
  groups,
  groupAddNewMembers,
  msgrNewBtn,
  messengerReactionView,
  liveFeed,
  timeline,
  attachment: { ...attachment, photoDialog: { ...dialogs, ...attachment.photoDialog } },
  notificationCenterStrings,

  trackerStrings,
  workout,
  workoutInterval: { ...dialogs, ...workoutInterval },
  videoWorkout,
  overlayWithButtons,
  cardio: { ...dialogs, ...trackerStrings, ...cardio },
  cardioDetails,
  summary,
  rpe,
  workoutBuilder,
  workoutDef,
  manageExercise: { ...dialogs, ...videoUpload, ...manageExercise },
  trainingPlanStrings,
  plansPage,
  allPlansStrings,

  goals,
  habit,
  meals,
  nutrition,
  mealsDetail,
  bodyStats,
  fms: { ...dialogs, ...fms, options: { ...moreMenu, ...fms.options } },
  photos,
  graphView,
  configurableTiles,
  clientDashboard,
  addMenu,
  preferedDataSource,

  profile: { ...profile, moreMenu: { ...profile.moreMenu, ...moreMenu } },
  tabbedBar,
  userTags,
  clientList,
  clientFilter,
  removeFilter,
  trainerNote,
  allNotesStrings,
  clientPickerStrings,
  clientActivation,
  locationPicker,
  trainerPicker,
  consultation,
  certifications,
  socialMedia,
  zendeskEmail: { ...dialogs, ...zendeskEmail },
  addons,
  videoUpload,
  welcomeVideo: { ...videoUpload, ...welcomeVideo },
  profileVideo: { ...videoUpload, ...profileVideo },
  infoMenu,
  trainerOverview,
  userVoiceReminder,
  units,
  weeks,

  resetPasswordScreen,
  loginScreen,
  setupScreen,
  setupProfilePicture,
  setupEmailNotification,
  onboarding,
  upgradingScreen,
  enterprise,
  connectApps,
  connectedDeviceSync,
  withings,
  fitbit,
  facebook,
  healthKit,
  appt: { ...dialogs, ...appt, options: moreMenu },
  videoCall,
} as const;
