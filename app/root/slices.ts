import { appointments, storedAppointments } from '@/feature/appointments/reducer';
import { bodyStatsReducer } from '@/feature/bodyStats/reducer';
import { menuReducer } from '@/feature/calendar/menuReducer';
import { goalsReducer } from '@/feature/goals/reducer';
import { graphsReducer } from '@/feature/graphs/reducer';
import { habitReducer, storedHabits } from '@/feature/habits/reducer';
import { manageExerciseReducer } from '@/feature/exercises/editorReducer';
import { clientPickerReducer, storedPicker } from '@/feature/clientPicker/reducer';
import { clientSummaryReducer } from '@/feature/summary/clientTotalsReducer';
import { ownClientsReducer } from '@/feature/clients/ownReducer';
import { exerciseDetailsReducer } from '@/feature/exercises/detailsReducer';
import { exerciseImagesReducer } from '@/feature/exercises/imageReducer';
import { searchExerciseReducer, storedSearch } from '@/feature/exercises/searchReducer';
import { locationTrainerPickerReducer } from '@/feature/clientAdmin/assignmentReducer';
import { contactListReducer } from '@/feature/phoneContacts/reducer';
import { storedTrainers, userTrainersReducer } from '@/feature/trainers/reducer';
import { userAttachmentReducer } from '@/feature/files/attachmentReducer';
import { downloadsReducer } from '@/feature/files/downloadsReducer';
import { uploaderReducer } from '@/feature/files/uploaderReducer';
import { fmsReducer } from '@/feature/fms/reducer';
import { selectedGraphReducer } from '@/feature/healthData/graphReducer';
import { healthDataReducer } from '@/feature/healthData/reducer';
import { locationReducer } from '@/feature/location/reducer';
import { loginSequenceReducer } from '@/feature/loginSequence/reducer';
import { mfpReducer } from '@/feature/nutrition/mfpReducer';
import { withingsReducer } from '@/feature/connectApps/withingsReducer';
import { dailyNutritionReducer, nutritionReducer, storedNutrition } from '@/feature/nutrition/reducer';
import { mealPlansReducer } from '@/feature/mealPlans/reducer';
import { paymentInfoReducer } from '@/feature/payment/reducer';
import { productReducer } from '@/feature/products/reducer';
import { toStored } from '@/feature/profile/model';
import { cameraSettingsReducer } from '@/feature/photos/cameraSettings';
import { photosReducer, photoUploadsReducer, storedUploads } from '@/feature/photos/reducer';
import * as User from '@/base/account/selectors';
import { messagePicturesReducer } from '@/feature/messenger/pictureReducer';
import { failAllTexts, unsentReducer } from '@/feature/messenger/unsentReducer';
import { userProfileReducer } from '@/feature/profile/reducer';
import { notesReducer, storedNotes } from '@/feature/notes/reducer';
import { storedImport, videoWorkoutReducer } from '@/feature/masterImport/reducer';
import { programReducer, storedPrograms } from '@/feature/programs/reducer';
import { cardioReducer } from '@/feature/cardio/reducer';
import { commentsReducer } from '@/feature/comments/reducer';
import { profileVideoReducer, welcomeVideoReducer } from '@/feature/trainerVideos/reducer';
import { generalTimerReducer, timerReducer } from '@/feature/timer/reducers';
import { rpeReducer } from '@/feature/workout/rpeReducer';
import { storedBuilder, workoutBuilderReducer } from '@/feature/workoutBuilder/reducer';
import { storedDefinitions, workoutDefReducer } from '@/feature/workoutDef/reducer';
import { storedWorkouts, workoutReducer } from '@/feature/workout/reducer';
import {
  planWorkoutsReducer,
  scheduledWorkoutsReducer,
  storedDays,
  storedPlanWorkouts,
  trainingPlansReducer,
} from '@/feature/trainingPlans/reducer';
import { timelineFilterReducer, timelineReducer } from '@/feature/timeline/reducer';
import { userTagReducer } from '@/feature/userTags/reducer';
import { connectionTypeReducer } from '@/live/connectivity/reducer';
import { networkQueueReducer, runtimeReducer, syncQueueReducer } from '@/live/queues/reducers';
import { openIds } from '@/navigation/selectors';
import { navbarReducer } from '@/navigation/bar/navbarReducer';
import { appStateReducer } from '@/lifecycle/reducers';
import { notificationCenterReducer, storedNotifications } from '@/notifications/center/reducer';
import { deviceReducer } from '@/notifications/deviceReducer';
import { reminderReducer } from '@/notifications/reminders/reducer';
import { firstSlices } from './firstSlices';
import { combineSlices, type Slice } from './slice';
import type { RootState } from './types';

/** The place for new slices. They join the store after the first drawing, so that no start waits for them. */
export const slices: { [Name in Exclude<keyof RootState, keyof typeof firstSlices>]: Slice<RootState[Name]> } = {
  appState: { reducer: appStateReducer, stored: 'all', signOut: { keepBecause: 'it is about the app, not its user' } },
  navbar: { reducer: navbarReducer, stored: 'nothing', signOut: 'keep' },
  runtimeState: { reducer: runtimeReducer, stored: 'nothing', signOut: 'keep' },
  networkQueue: {
    reducer: networkQueueReducer,
    stored: 'all',
    signOut: { keepBecause: 'requests under way are carried out to their end' },
  },
  syncQueue: {
    reducer: syncQueueReducer,
    stored: { only: ['byUser'] },
    signOut: { keepBecause: 'changes wait for their owner, by user' },
  },
  connectionType: { reducer: connectionTypeReducer, stored: 'all', signOut: { keepBecause: "it is the phone's" } },
  device: { reducer: deviceReducer, stored: 'all', signOut: { keepBecause: "it is the phone's address" } },
  reminder: { reducer: reminderReducer, stored: 'all', signOut: 'reset' },
  notificationCenterReducer: {
    reducer: notificationCenterReducer,
    stored: { pick: ({ notificationCenterReducer: center }) => storedNotifications(center) },
    signOut: 'reset',
    isCopy: true,
  },
  messagePictures: { reducer: messagePicturesReducer, stored: 'nothing', signOut: 'reset' },
  unsent: {
    reducer: unsentReducer,
    stored: { pick: ({ unsent }) => failAllTexts(unsent) },
    signOut: { keepBecause: 'what is to be sent waits for its owner' },
  },
  loginSequence: { reducer: loginSequenceReducer, stored: 'all', signOut: 'reset' },
  menu: { reducer: menuReducer, stored: 'nothing', signOut: 'reset' },
  trainingPlans: {
    reducer: trainingPlansReducer,
    stored: { without: ['failed'] },
    signOut: 'reset',
    isCopy: true,
  },
  planWorkouts: {
    reducer: planWorkoutsReducer,
    stored: { pick: ({ planWorkouts }) => storedPlanWorkouts(planWorkouts) },
    signOut: 'reset',
    isCopy: true,
  },
  scheduledWorkouts: {
    reducer: scheduledWorkoutsReducer,
    stored: { pick: storedDays },
    signOut: { keepBecause: 'by user; whoever may not see it never reads it' },
    isCopy: true,
  },
  mealPlans: {
    reducer: mealPlansReducer,
    stored: 'all',
    signOut: 'reset',
    isCopy: true,
  },
  videoWorkout: {
    reducer: videoWorkoutReducer,
    stored: { pick: ({ videoWorkout }) => storedImport(videoWorkout) },
    signOut: 'reset',
    isCopy: true,
  },
  program: {
    reducer: programReducer,
    stored: { pick: ({ program }) => storedPrograms(program) },
    signOut: 'reset',
    isCopy: true,
  },
  manageExercise: { reducer: manageExerciseReducer, stored: { only: ['currentExercise'] }, signOut: 'reset' },
  searchExercise: {
    reducer: searchExerciseReducer,
    stored: { pick: ({ searchExercise }) => storedSearch(searchExercise) },
    signOut: 'reset',
    isCopy: true,
  },
  cardio: { reducer: cardioReducer, stored: 'all', signOut: 'reset', isCopy: true, renewed: ['brokenRecords'] },
  workoutBuilder: {
    reducer: workoutBuilderReducer,
    stored: { pick: ({ workoutBuilder }) => storedBuilder(workoutBuilder) },
    signOut: { keepBecause: 'whoever builds next begins with a workout of their own' },
    renewed: ['localState'],
  },
  workoutDef: {
    reducer: workoutDefReducer,
    stored: { pick: ({ workoutDef, nav }) => storedDefinitions(workoutDef, openIds({ nav })) },
    signOut: { keepBecause: 'by id; only who may open a workout finds it' },
    isCopy: true,
  },
  rpe: { reducer: rpeReducer, stored: 'all', signOut: 'reset' },
  workout: {
    reducer: workoutReducer,
    stored: { pick: ({ workout, nav }) => storedWorkouts(workout, openIds({ nav })) },
    signOut: { keepBecause: 'results that were being entered wait for their owner' },
  },
  timer: {
    reducer: timerReducer,
    stored: 'all',
    signOut: { keepBecause: "by the workout's id; it goes on when that is opened again" },
  },
  generalTimer: {
    reducer: generalTimerReducer,
    stored: 'all',
    signOut: { keepBecause: 'the lengths are kept by user' },
  },
  exerciseImageDownloaded: {
    reducer: exerciseImagesReducer,
    stored: 'all',
    signOut: { keepBecause: 'the pictures stay on the phone' },
  },
  exerciseDetails: { reducer: exerciseDetailsReducer, stored: 'nothing', signOut: 'reset' },
  comments: {
    reducer: commentsReducer,
    stored: 'all',
    signOut: { keepBecause: 'what was said about a scheduled item waits for its owner, until that is saved' },
  },
  goals: { reducer: goalsReducer, stored: 'all', signOut: 'reset', isCopy: true },
  habit: {
    reducer: habitReducer,
    stored: { pick: ({ habit }) => storedHabits(habit) },
    signOut: 'reset',
    isCopy: true,
  },
  dailyNutrition: {
    reducer: dailyNutritionReducer,
    stored: { pick: ({ dailyNutrition }) => storedNutrition(dailyNutrition) },
    signOut: 'reset',
    isCopy: true,
    renewed: ['data'],
  },
  nutritionReducer: { reducer: nutritionReducer, stored: 'nothing', signOut: 'reset' },
  mfp: {
    reducer: mfpReducer,
    stored: 'all',
    signOut: 'reset',
  },
  withings: { reducer: withingsReducer, stored: 'all', signOut: 'reset' },
  // A form that was opened from a graph leads back to it, also after a restart.
  graphs: { reducer: graphsReducer, stored: { only: ['type', 'selectedTab', 'dateFilter'] }, signOut: 'reset' },
  bodyStats: { reducer: bodyStatsReducer, stored: { only: ['data'] }, signOut: 'reset', isCopy: true },
  fms: { reducer: fmsReducer, stored: { only: ['byId'] }, signOut: 'reset', isCopy: true },
  selectedGraph: { reducer: selectedGraphReducer, stored: 'nothing', signOut: 'reset' },
  healthData: { reducer: healthDataReducer, stored: 'all', signOut: 'reset' },
  photos: { reducer: photosReducer, stored: 'nothing', signOut: 'reset' },
  photoUploads: {
    reducer: photoUploadsReducer,
    stored: { pick: ({ photoUploads }) => storedUploads(photoUploads) },
    signOut: { keepBecause: 'what is to be sent waits for its owner' },
  },
  cameraSettings: { reducer: cameraSettingsReducer, stored: 'all', signOut: { keepBecause: 'kept by user' } },
  userAttachment: {
    reducer: userAttachmentReducer,
    stored: 'all',
    signOut: 'reset',
    isCopy: true,
  },
  downloads: { reducer: downloadsReducer, stored: 'nothing', signOut: 'keep' },
  uploader: {
    reducer: uploaderReducer,
    stored: 'all',
    signOut: { keepBecause: 'what is to be sent waits for its owner' },
  },
  appointments: {
    reducer: appointments,
    stored: { pick: (state) => storedAppointments(state.appointments, openIds(state)) },
    signOut: 'reset',
    isCopy: true,
  },
  paymentInfo: { reducer: paymentInfoReducer, stored: { only: ['card', 'paymentStatus'] }, signOut: 'reset' },
  productReducer: { reducer: productReducer, stored: { only: ['plans', 'coupons'] }, signOut: 'reset', isCopy: true },
  ownClients: { reducer: ownClientsReducer, stored: 'all', signOut: 'reset', isCopy: true },
  userTrainers: {
    reducer: userTrainersReducer,
    stored: { pick: ({ userTrainers }) => storedTrainers(userTrainers) },
    signOut: 'reset',
    isCopy: true,
  },
  clientSummary: {
    reducer: clientSummaryReducer,
    stored: 'all',
    signOut: 'reset',
    isCopy: true,
  },
  notes: {
    reducer: notesReducer,
    stored: { pick: ({ notes }) => storedNotes(notes) },
    signOut: 'reset',
    isCopy: true,
  },
  clientPicker: {
    reducer: clientPickerReducer,
    stored: { pick: ({ clientPicker }) => storedPicker(clientPicker) },
    signOut: 'reset',
    isCopy: true,
  },
  locationTrainerPicker: { reducer: locationTrainerPickerReducer, stored: 'all', signOut: 'reset' },
  contactListReducer: { reducer: contactListReducer, stored: 'all', signOut: 'reset', isCopy: true },
  timeline: { reducer: timelineReducer, stored: 'nothing', signOut: 'reset' },
  timelineFilter: { reducer: timelineFilterReducer, stored: 'all', signOut: 'reset' },
  userTag: { reducer: userTagReducer, stored: 'all', signOut: 'reset', isCopy: true },
  welcomeVideo: { reducer: welcomeVideoReducer, stored: 'nothing', signOut: 'reset' },
  profileVideo: { reducer: profileVideoReducer, stored: 'nothing', signOut: 'reset' },
  location: { reducer: locationReducer, stored: 'all', signOut: 'reset' },
  userProfile: {
    reducer: userProfileReducer,
    // The account menu shows the last client visited, a client sees the trainer, and a form that comes back is about
    // the one whose page is open.
    stored: {
      pick: (state) =>
        toStored(state.userProfile, [
          User.signedInId(state),
          User.openAccountId(state),
          User.profile(state).trainerID,
          state.session.cachedUserId,
          ...[...openIds(state)].map(Number),
        ]),
    },
    signOut: 'reset',
  },
};

/** All of them. */
export const buildRootReducer = () => combineSlices({ ...firstSlices, ...slices });
