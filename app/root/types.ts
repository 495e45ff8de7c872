import type { Epic } from '@/base/effects/epic';
import type { AccountState } from '@/base/account/model';
import type { AppointmentsState } from '@/feature/appointments/reducer';
import type { BodyStatsState } from '@/feature/bodyStats/reducer';
import type { BrandingSettings } from '@/feature/branding/model';
import type { CalendarState } from '@/feature/calendar/reducer';
import type { MenuState } from '@/feature/calendar/menuReducer';
import type { ManageExerciseState } from '@/feature/exercises/editorReducer';
import type { VideoWorkoutState } from '@/feature/masterImport/reducer';
import type { ExerciseDetailsState } from '@/feature/exercises/detailsReducer';
import type { SearchExerciseState } from '@/feature/exercises/searchReducer';
import type { ExerciseImagesState } from '@/feature/exercises/imageReducer';
import type { UserAttachmentState } from '@/feature/files/attachmentReducer';
import type { DownloadsState } from '@/feature/files/downloadsReducer';
import type { UploaderState } from '@/feature/files/uploadModel';
import type { FitbitState } from '@/feature/connectApps/fitbitReducer';
import type { WithingsState } from '@/feature/connectApps/withingsReducer';
import type { CardioState } from '@/feature/cardio/reducer';
import type { CommentsState } from '@/feature/comments/reducer';
import type { FmsState } from '@/feature/fms/reducer';
import type { SelectedGraphState } from '@/feature/healthData/graphReducer';
import type { HealthDataState } from '@/feature/healthData/reducer';
import type { DashboardState } from '@/feature/dashboard/reducer';
import type { GuideState } from '@/feature/guides/reducer';
import type { ClientPickerState } from '@/feature/clientPicker/reducer';
import type { ClientSummaryState } from '@/feature/summary/clientTotalsReducer';
import type { LocationTrainerPickerState } from '@/feature/clientAdmin/assignmentReducer';
import type { ContactListState } from '@/feature/phoneContacts/reducer';
import type { ClientListState } from '@/feature/clients/listReducer';
import type { OwnClientsState } from '@/feature/clients/ownReducer';
import type { UserTrainersState } from '@/feature/trainers/model';
import type { LoginState } from '@/feature/login/model';
import type { LoginSequenceState } from '@/feature/loginSequence/model';
import type { GoalsState } from '@/feature/goals/reducer';
import type { GraphsState } from '@/feature/graphs/reducer';
import type { HabitState } from '@/feature/habits/reducer';
import type { MealPlansState } from '@/feature/mealPlans/model';
import type { MessengerState } from '@/feature/messenger/reducer';
import type { MessagePicturesState } from '@/feature/messenger/pictureReducer';
import type { UnsentState } from '@/feature/messenger/unsentReducer';
import type { TalkingHeadState } from '@/base/talkingHead/reducer';
import type { MfpState } from '@/feature/nutrition/mfpReducer';
import type { DailyNutritionState, NutritionGraphState } from '@/feature/nutrition/reducer';
import type { CameraSettingsState } from '@/feature/photos/cameraSettings';
import type { PhotosState, PhotoUploadsState } from '@/feature/photos/reducer';
import type { ProductsState } from '@/feature/products/reducer';
import type { ProgramState } from '@/feature/programs/model';
import type { LocationState } from '@/feature/location/model';
import type { PaymentInfoState } from '@/feature/payment/model';
import type { UserProfileState } from '@/feature/profile/model';
import type { BusyState } from '@/base/busy/reducer';
import type { FailedPagesState } from '@/base/pagedList/reducer';
import type { SavingState } from '@/base/saving/reducer';
import type { SessionState } from '@/base/session/model';
import type { GroupSettingsState, UserSettingsState } from '@/base/settings/model';
import type { GeneralTimerState, TimerState } from '@/feature/timer/reducers';
import type { RpeState } from '@/feature/workout/rpeReducer';
import type { WorkoutBuilderState } from '@/feature/workoutBuilder/reducer';
import type { WorkoutDefState } from '@/feature/workoutDef/reducer';
import type { WorkoutState } from '@/feature/workout/reducer';
import type { NotesState } from '@/feature/notes/model';
import type { PlanWorkoutsState, ScheduledWorkoutsState, TrainingPlansState } from '@/feature/trainingPlans/model';
import type { VideoState } from '@/feature/trainerVideos/reducer';
import type { TimelineState } from '@/feature/timeline/reducer';
import type { TimelineFilter } from '@/feature/timeline/model';
import type { UserTagState } from '@/feature/userTags/reducer';
import type { UserGroupsState } from '@/feature/userGroups/reducer';
import type { ConnectionTypeState, ConnectivityState } from '@/live/connectivity/reducer';
import type { NetworkQueueState, SyncQueueState } from '@/live/queues/model';
import type { RuntimeState } from '@/live/queues/reducers';
import type { MigrationsState } from '@/lifecycle/olderApp';
import type { NavbarState } from '@/navigation/bar/navbarReducer';
import type { AppStateState, SessionCountState } from '@/lifecycle/reducers';
import type { NavState } from '@/navigation/model';
import type { MainScreenNavState } from '@/navigation/tabs/reducer';
import type { WorkflowSlice } from '@/navigation/workflow/reducer';
import type { NotificationCenterState } from '@/notifications/center/reducer';
import type { DeviceState } from '@/notifications/deviceReducer';
import type { ReminderState } from '@/notifications/reminders/reducer';
import type { createServiceRegistry } from './serviceRegistry';

/**
 * Written out, not inferred: a type error in one slice then stays in that slice. Grouped by the features' places in the
 * app.
 */
export interface RootState {
  // Navigation and lifecycle
  nav: NavState;
  appState: AppStateState;
  sessionCount: SessionCountState;
  mainScreenNav: MainScreenNavState;
  workflowState: WorkflowSlice;
  navbar: NavbarState;
  migrations: MigrationsState;
  busy: BusyState;
  failedPages: FailedPagesState;
  saving: SavingState;
  // Service, notifications
  runtimeState: RuntimeState;
  networkQueue: NetworkQueueState;
  syncQueue: SyncQueueState;
  connectionType: ConnectionTypeState;
  connectivityState: ConnectivityState;
  device: DeviceState;
  reminder: ReminderState;
  notificationCenterReducer: NotificationCenterState;
  // Look and guides
  brandingSettings: BrandingSettings;
  guide: GuideState;
  // Account and sign-in
  user: AccountState;
  login: LoginState;
  loginSequence: LoginSequenceState;
  // Main screens and dashboard
  clientDashboard: DashboardState;
  // Calendar and plans
  calendar: CalendarState;
  menu: MenuState;
  trainingPlans: TrainingPlansState;
  planWorkouts: PlanWorkoutsState;
  scheduledWorkouts: ScheduledWorkoutsState;
  mealPlans: MealPlansState;
  program: ProgramState;
  videoWorkout: VideoWorkoutState;
  // Exercises and workouts
  manageExercise: ManageExerciseState;
  searchExercise: SearchExerciseState;
  workout: WorkoutState;
  rpe: RpeState;
  workoutBuilder: WorkoutBuilderState;
  workoutDef: WorkoutDefState;
  cardio: CardioState;
  timer: TimerState;
  generalTimer: GeneralTimerState;
  exerciseImageDownloaded: ExerciseImagesState;
  exerciseDetails: ExerciseDetailsState;
  // Messenger, groups, comments
  comments: CommentsState;
  messenger: MessengerState;
  messagePictures: MessagePicturesState;
  unsent: UnsentState;
  talkingHeadVisibility: TalkingHeadState;
  userGroups: UserGroupsState;
  timeline: TimelineState;
  timelineFilter: TimelineFilter;
  // Goals, habits, food, body, health
  goals: GoalsState;
  habit: HabitState;
  dailyNutrition: DailyNutritionState;
  nutritionReducer: NutritionGraphState;
  mfp: MfpState;
  bodyStats: BodyStatsState;
  graphs: GraphsState;
  fitbit: FitbitState;
  withings: WithingsState;
  fms: FmsState;
  healthData: HealthDataState;
  selectedGraph: SelectedGraphState;
  // Photos and files
  photos: PhotosState;
  photoUploads: PhotoUploadsState;
  cameraSettings: CameraSettingsState;
  userAttachment: UserAttachmentState;
  downloads: DownloadsState;
  uploader: UploaderState;
  // Appointments, products, payment
  appointments: AppointmentsState;
  paymentInfo: PaymentInfoState;
  productReducer: ProductsState;
  // Clients, notes, tags
  userTrainers: UserTrainersState;
  clientList: ClientListState;
  ownClients: OwnClientsState;
  locationTrainerPicker: LocationTrainerPickerState;
  contactListReducer: ContactListState;
  session: SessionState;
  clientSummary: ClientSummaryState;
  clientPicker: ClientPickerState;
  notes: NotesState;
  userTag: UserTagState;
  // Settings and profile
  userSettings: UserSettingsState;
  groupSettings: GroupSettingsState;
  location: LocationState;
  userProfile: UserProfileState;
  welcomeVideo: VideoState;
  profileVideo: VideoState;
}
export type ServiceRegistry = ReturnType<typeof createServiceRegistry>;
export type AppEpic = Epic<RootState, ServiceRegistry>;
