import { attachment, liveFeed, notificationCenterStrings, timeline } from './activity';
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
import { groupAddNewMembers, groups } from './groups';
import { messenger, messengerReactionView, msgrNewBtn } from './messenger';
import { moreMenu as moreMenuRows, paymentInfo } from './moreMenu';
import { defaultConnectionNullScreen, nullScreen } from './nullScreens';
import { rpe, summary } from './summary';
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
  manageExercise: { ...dialogs, ...manageExercise },
  trainingPlanStrings,
  plansPage,
  allPlansStrings,
} as const;
