import type { ComponentType } from 'react';
import type { RouteParams, ScreenProps } from './model';
import type { RouteName } from './routeNames';

type Load<Name extends keyof RouteParams> = () => Promise<{ default: ComponentType<ScreenProps<Name>> }>;

type Screens = { [Name in keyof RouteParams]: Load<Name> };

/** What a start may show at once comes with the start, by `require`. These screens read only `root/firstSlices.ts`. */
const firstScreens = {
  SplashScreen: async () =>
    require('@/feature/login/ui/SplashScreen') as typeof import('@/feature/login/ui/SplashScreen'),
  LoginScreen: async () => require('@/feature/login/ui/LoginScreen') as typeof import('@/feature/login/ui/LoginScreen'),
  Main: async () => require('@/feature/home/ui/Main') as typeof import('@/feature/home/ui/Main'),
  SessionMain: async () => require('@/feature/home/ui/SessionMain') as typeof import('@/feature/home/ui/SessionMain'),
  TrainerMain: async () => require('@/feature/home/ui/TrainerMain') as typeof import('@/feature/home/ui/TrainerMain'),
} satisfies Partial<Screens>;
export const isFirstScreen = (name: RouteName): boolean => name in firstScreens;

/** One for each route that `RouteParams` declares. `import` loads a screen's code when it is first needed. */
const screens: Screens = {
  ...firstScreens,
  LoginScreenQRVA: () => import('@/feature/login/ui/LoginScreenQRVA'),
  Tos: () => import('@/feature/login/ui/Tos'),
  ForgotPassword: () => import('@/feature/login/ui/ForgotPassword'),
  LoginSequence: () => import('@/feature/loginSequence/ui/LoginSequence'),
  Upgrading: () => import('@/feature/loginSequence/ui/Upgrading'),
  WorkoutTracker: () => import('@/feature/workout/ui/WorkoutTracker'),
  WorkoutBuilder: () => import('@/feature/workoutBuilder/ui/WorkoutBuilderScreen'),
  SearchBuilderExercises: () => import('@/feature/workoutBuilder/ui/SearchBuilderExercises'),
  WorkoutInterval: () => import('@/feature/workout/ui/WorkoutInterval'),
  WorkoutVideo: () => import('@/feature/workout/ui/WorkoutVideo'),
  WorkoutDef: () => import('@/feature/workoutDef/ui/WorkoutDefScreen'),
  ImportMasterProgram: () => import('@/feature/masterImport/ui/ImportMasterProgram'),
  ImportMasterWorkout: () => import('@/feature/masterImport/ui/ImportMasterWorkout'),
  ExerciseSearch: () => import('@/feature/exercises/ui/library/ExerciseSearch'),
  ExerciseRefine: () => import('@/feature/exercises/ui/library/ExerciseRefine'),
  ExerciseEdit: () => import('@/feature/exercises/ui/library/ExerciseEdit'),
  AddExercise: () => import('@/feature/exercises/ui/library/AddExercise'),
  ExerciseTags: () => import('@/feature/exercises/ui/library/ExerciseTags'),
  ExerciseVideo: () => import('@/feature/exercises/ui/library/ExerciseVideo'),
  BodyStats: () => import('@/feature/bodyStats/ui/BodyStats'),
  BodyStatsInfo: () => import('@/feature/bodyStats/ui/BodyStatsInfo'),
  MessengerThread: () => import('@/feature/messenger/ui/thread/MessengerThread'),
  MessengerPrivateThreads: () => import('@/feature/messenger/ui/threads/MessengerPrivateThreads'),
  MessengerNotifications: () => import('@/feature/messenger/ui/MessengerNotifications'),
  ImportWorkoutScreen: () => import('@/feature/messenger/ui/workoutPost/ImportWorkoutScreen'),
  LiveFeedList: () => import('@/feature/messenger/ui/LiveFeedList'),
  CommentDialog: () => import('@/feature/messenger/ui/attachments/CommentDialog'),
  ExerciseDetails: () => import('@/feature/exercises/ui/details/ExerciseDetailsScreen'),
  RPE: () => import('@/feature/workout/ui/Rating'),
  HabitList: () => import('@/feature/habits/ui/HabitList'),
  AddCustomHabit: () => import('@/feature/habits/ui/AddCustomHabit'),
  AddPortionGuides: () => import('@/feature/habits/ui/AddPortionGuides'),
  QuellorandHabit: () => import('@/feature/habits/ui/QuellorandHabit'),
  UpcomingHabits: () => import('@/feature/habits/ui/UpcomingHabits'),
  Meals: () => import('@/feature/nutrition/ui/Meals'),
  NutritionGraph: () => import('@/feature/nutrition/ui/NutritionGraph'),
  Cardio: () => import('@/feature/cardio/ui/CardioScreen'),
  CardioInputsData: () => import('@/feature/cardio/ui/CardioInputsData'),
  CardioTimerTracker: () => import('@/feature/cardio/ui/CardioTimerTracker'),
  FMS: () => import('@/feature/fms/ui/FmsScreen'),
  FMSEdit: () => import('@/feature/fms/ui/FmsScreen'),
  Graphs: () => import('@/feature/graphs/ui/Graphs'),
  AddHealthData: () => import('@/feature/healthData/ui/AddHealthData'),
  NotificationFilter: () => import('@/notifications/center/NotificationFilter'),
  NotificationCenter: () => import('@/notifications/center/NotificationCenter'),
  editPlan: () => import('@/feature/trainingPlans/ui/EditPlanScreen'),
  ImageCropper: () => import('@/feature/profile/ui/ImageCropper'),
  Profile: () => import('@/feature/clientProfile/ui/Profile'),
  AttachmentPhotoDialog: () => import('@/feature/files/ui/AttachmentPhotoDialog'),
  UploaderScreen: () => import('@/feature/files/ui/UploaderScreen'),
  TrainerNotes: () => import('@/feature/notes/ui/TrainerNotes'),
  UserTags: () => import('@/feature/userTags/ui/UserTags'),
  TimelineFilter: () => import('@/feature/timeline/ui/TimelineFilter'),
  TrainerNoteFilter: () => import('@/feature/notes/ui/TrainerNoteFilter'),
  ClientProfile: () => import('@/feature/profile/ui/ClientProfile'),
  EditProfile: () => import('@/feature/profile/ui/EditProfile'),
  WelcomeVideoUpload: () => import('@/feature/trainerVideos/ui/WelcomeVideoUpload'),
  ProfileVideoUpload: () => import('@/feature/trainerVideos/ui/ProfileVideoUpload'),
  MyProfile: () => import('@/feature/profile/ui/MyProfile'),
  Certifications: () => import('@/feature/profile/ui/Certifications'),
  ServicesOffered: () => import('@/feature/profile/ui/ServicesOffered'),
  DeveloperTools: () => import('@/feature/developerTools/ui/DeveloperTools'),
  PaymentInfo: () => import('@/feature/payment/ui/PaymentInfo'),
  Location: () => import('@/feature/location/ui/Location'),
  SettingsAndNotifications: () => import('@/feature/settings/ui/notifications/SettingsAndNotifications'),
  SettingsAndNotificationsClient: () => import('@/feature/settings/ui/notifications/SettingsAndNotificationsClient'),
  Settings: () => import('@/feature/settings/ui/notifications/Settings'),
  WorkoutsCompleted: () => import('@/feature/settings/ui/notifications/WorkoutsCompleted'),
  RemindMeAt: () => import('@/feature/settings/ui/notifications/RemindMeAt'),
  GroupNotifications: () => import('@/feature/settings/ui/notifications/GroupNotifications'),
  GroupNotificationSettings: () => import('@/feature/settings/ui/notifications/GroupNotificationSettings'),
  Units: () => import('@/feature/settings/ui/Units'),
  VideoQuality: () => import('@/feature/settings/ui/VideoQuality'),
  Advanced: () => import('@/feature/settings/ui/Advanced'),
  CustomIcon: () => import('@/feature/settings/ui/CustomIcon'),
  EarnFreeMonths: () => import('@/feature/settings/ui/EarnFreeMonths'),
  BillingInformation: () => import('@/feature/settings/ui/BillingInformation'),
  WatchGettingStartedVideo: () => import('@/feature/settings/ui/WatchGettingStartedVideo'),
  EmailAppSupport: () => import('@/feature/support/ui/EmailAppSupport'),
  ClientFilter: () => import('@/feature/clients/ui/filter/ClientFilterScreen'),
  AddFilter: () => import('@/feature/clients/ui/filter/AddFilter'),
  LocationFilter: () => import('@/feature/clients/ui/filter/LocationFilter'),
  TrainerFilter: () => import('@/feature/clients/ui/filter/TrainerFilter'),
  TagFilter: () => import('@/feature/clients/ui/filter/TagFilter'),
  GroupFilter: () => import('@/feature/clients/ui/filter/GroupFilter'),
  ProgramFilter: () => import('@/feature/clients/ui/filter/ProgramFilter'),
  PurchaseFilter: () => import('@/feature/clients/ui/filter/PurchaseFilter'),
  LocationPicker: () => import('@/feature/clientAdmin/ui/assign/LocationPicker'),
  TrainerPicker: () => import('@/feature/clientAdmin/ui/assign/TrainerPicker'),
  ClientActivation: () => import('@/feature/clientAdmin/ui/assign/ClientActivation'),
  AddClient: () => import('@/feature/clientAdmin/ui/add/AddClient'),
  ContactList: () => import('@/feature/phoneContacts/ui/ContactList'),
  EnterpriseOlvendarLogin: () => import('@/feature/login/ui/EnterpriseOlvendarLogin'),
};

/** The way to a screen's code. A screen to come has none yet, which whoever tapped there reads in the console. */
export function findScreen(name: RouteName) {
  const load = (screens as Partial<Record<RouteName, () => Promise<{ default: unknown }>>>)[name];
  if (!load) console.warn(`No screen has joined app/navigation/routes.ts for the route "${name}".`);
  return load;
}
