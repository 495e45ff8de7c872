import type { Habit, PlanStatus } from '@/feature/habits/model';
import type { Post, PostedWorkout, ThreadInfo } from '@/feature/messenger/model';
import type { openProductShareScreen } from '@/feature/products/actions';
import type { Pose } from '@/feature/photos/model';
import type { ConnectedFlag } from '@/base/settings/model';
import type { OpenMode } from '@/feature/profile/model';
import type { OnSaveType } from '@/feature/clientAdmin/assignmentActions';
import type { RatedSave } from '@/feature/workout/actions';
import type { WorkoutDefMode } from '@/feature/workoutDef/model';

export type TransitionType =
  | 'slideVertical'
  | 'slideHorizontal'
  | 'fade'
  | 'slideHorizontalOneWay'
  | 'fadeWithAnimationFix'
  | 'none';

export interface Transition {
  type: TransitionType;
  /** The card cannot be swiped away. */
  disableGesture?: boolean;
}

/** Params with the same meaning on every route. */
export interface CommonParams {
  /** How the card comes and goes; the standard slide from the right when absent. */
  transition?: Transition;
  /** The main screens' title. */
  title?: string;
  /** A main screen or the set-up drops the routes below when it is focused with this. */
  clearRoutesAfterNavigation?: boolean;
  /** The client for whom a trainer opened the screen: it and those above it work on this one's data. */
  clientID?: number | undefined;
  /** A main screen replaces itself once, without the params that brought it here. */
  replaceToAfter?: boolean;
}

interface FmsParams {
  /** Of the assessment. */
  id: number;
  /** "YYYY-MM-DD" */
  date?: string | undefined;
  /** Its results are being entered. */
  edit?: boolean;
  isNavigatedFromGraph?: boolean | undefined;
}

export interface BodyStatsParams {
  id: number;
  /** "YYYY-MM-DD" */
  date?: string | undefined;
  /** The way to other graphs is closed there. */
  isNavigatedFromGraph?: boolean;
  /** It was opened to be filled in: without a question it closes again. */
  isCreatedFromGraph?: boolean;
}

/**
 * Every route, with what its screen must be told. Ids rather than objects: the screen finds the rest in the store.
 * Functions do not survive the storing of a workflow, so a screen must open without them.
 */
export interface RouteParams {
  SplashScreen: object;
  LoginScreen: object;
  LoginScreenQRVA: object;
  EnterpriseOlvendarLogin: object;
  ForgotPassword: object;
  Tos: {
    /** The app came back after a long time, and the terms are new. Absent at the sign-in. */
    fromResume?: boolean;
  };
  Upgrading: object;
  LoginSequence: object;
  editPlan: {
    newPlan?: boolean;
    /** Of the phase with this id, or of the shown one. */
    saveAsPlan?: boolean;
    saveAsPlanId?: number;
  };
  ImageCropper: {
    /** Whose profile picture it will be. */
    id: number;
    /** A picture chosen already; else one is taken. */
    uri?: string | undefined;
    /** The picture is cut and about to be sent. */
    onUploadCallback?: (() => void) | undefined;
  };
  ClientProfile: object;
  MyProfile: object;
  WelcomeVideoUpload: object;
  ProfileVideoUpload: object;
  Certifications: object;
  ServicesOffered: object;
  EditProfile: {
    /** The client whose trainer edits the profile; without it the user edits the own one. */
    clientId?: number;
  };
  Profile: {
    /** The client. */
    id: number;
    mode?: OpenMode;
    /** The tab that is open; the first one when absent. */
    tab?: string;
  };
  AttachmentPhotoDialog: {
    /** The client. */
    id: number;
    /** A picture chosen already; else one is taken. */
    uri?: string | undefined;
  };
  UploaderScreen: object;
  PhotoList: object;
  PhotoDialog: {
    /** Of a photo, or of the calendar's reminder to take some. */
    id: number;
    type: string;
    /** "YYYY-MM-DD" */
    date: string;
  };
  TakePhoto: {
    /** "YYYY-MM-DD" */
    date: string;
    /** It begins with this pose, after which it closes. */
    step?: Pose | undefined;
    /** The pose cannot be skipped. */
    singlePose?: boolean | undefined;
  };
  TrainerNotes: {
    /** The client. */
    id: number;
    /** The daily workout whose notes are shown. */
    attachTo?: number | null | undefined;
    mode?: OpenMode;
  };
  UserTags: {
    /** The client. */
    id: number;
  };
  TimelineFilter: object;
  TrainerNoteFilter: { id: number; attachTo?: number | null | undefined };

  Main: object;
  SessionMain: object;
  TrainerMain: object;
  ClientFilter: object;
  AddFilter: object;
  LocationFilter: object;
  TrainerFilter: object;
  TagFilter: object;
  GroupFilter: object;
  ProgramFilter: object;
  PurchaseFilter: object;
  LocationPicker: {
    /** The client; of a new one the trainer. */
    userID: number;
    onSaveType: OnSaveType;
    /** No trainer is chosen after it. */
    locationOnly?: boolean;
  };
  TrainerPicker: { userID: number; locationID: number; onSaveType: OnSaveType };
  ClientActivation: { userID: number };
  ContactList: object;
  AddClient: {
    /** The texts that the form begins with, and where the client will belong. Only the latter may change later. */
    profileDetail: {
      firstName?: string;
      lastName?: string;
      email?: string;
      phone?: string;
      locationID: number | null;
      trainerID: number | null;
    };
    enableSignin?: boolean;
    enableMessage?: boolean;
  };
  WorkoutTracker: {
    workoutId: number;
    /** The post that it was opened from. */
    messageID?: number | null;
    /** It starts as soon as it is loaded. */
    autoStartWorkout?: boolean;
    qdUsageInfo?: { from?: string; wod?: boolean };
  };
  WorkoutBuilder: { qdUsageInfo?: object | undefined };
  SearchBuilderExercises: object;
  WorkoutInterval: { id: number; startOver?: boolean; messageID?: number | null | undefined };
  WorkoutVideo: {
    /** With `viewOnly` that of a workout of the plan. */
    id: number;
    viewOnly?: boolean | undefined;
    messageID?: number | null | undefined;
  };
  WorkoutDef: {
    workoutId: number;
    /** The phase that it was opened from. */
    planId?: number | undefined;
    mode?: WorkoutDefMode | undefined;
    /** The post that it was opened from. */
    messageID?: number | undefined;
    qdUsageInfo?: { from?: string; type?: string };
  };
  ImportMasterProgram: object;
  ImportMasterWorkout: object;
  ExerciseSearch: object;
  ExerciseRefine: object;
  ExerciseEdit: {
    id: number;
    /** It can be chosen for the workout that is being built, alone or with others. */
    selectable?: boolean | undefined;
    singleChoice?: boolean | undefined;
  };
  AddExercise: object;
  /** Without an id: of the new exercise. */
  ExerciseTags: { id?: number };
  ExerciseVideo: { uri: string };
  BodyStats: BodyStatsParams;
  BodyStatsInfo: BodyStatsParams;
  MessengerThread: {
    /** How it was opened; the store knows it better once the service has answered. */
    threadInfo?: ThreadInfo | undefined;
    /** Which thread was asked for, with whom, or of which group. */
    threadID?: number | undefined;
    personID?: number | undefined;
    groupID?: number | undefined;
  };
  CommentDialog: {
    props: Post;
    /** What is posted in place of a file. */
    workout?: PostedWorkout | undefined;
  };
  MessengerPrivateThreads: {
    /** The client with whom they are. */
    clientID: number;
    title: string;
  };
  /** How much of a thread the user is told of. */
  MessengerNotifications: { threadInfo: { threadID: number } };
  AddGroup: object;
  GroupViewAll: object;
  GroupViewMembers: { threadInfo: { id: number; name: string; role?: string } };
  GroupAddNewMembers: { group: { id: number; name: string } };
  GroupSettings: {
    groupID: number;
    threadID: number;
    /** The user leads the group. */
    isAdmin: boolean;
  };
  SubscribeToProgram: { groupID: number };
  RenameGroup: { id: number; name: string; icon: string };
  /** `commentProps` go on to the page on which something is said to the workout. */
  ImportWorkoutScreen: { title?: string; commentProps: Post };
  LiveFeedList: {
    /** The post. */
    messageID: number;
  };
  ExerciseDetails: {
    /** Of the exercise; links give it as a text. */
    id: number | string;
  };
  RPE: { attachTo?: number; data?: RatedSave };
  AllGoals: object;
  /** Opened among plans to come, it offers only what can wait. */
  AddGoal: { planStatus?: PlanStatus | undefined };
  FitnessGoal: object;
  /** Without an id a new goal begins. */
  CustomGoal: { id?: number | undefined };
  WeightGoal: { id?: number | undefined };
  /** The store knows which one. */
  NutritionGoal: object;
  NutritionGoalType: object;
  MealTracking: object;
  Macros: object;
  HabitList: object;
  /** Without a plan a new one begins. */
  AddCustomHabit: { habit?: Habit | undefined };
  AddPortionGuides: {
    /** Whole when it is edited, its type alone when it is new. */
    habit: Pick<Habit, 'type'> & Partial<Habit>;
  };
  QuellorandHabit: {
    habitType: string;
    /** Absent for a new one. */
    habit?: Habit | undefined;
  };
  UpcomingHabits: object;
  PastHabitsGoals: object;
  PreviewHabit: {
    /** Of the daily item. */
    id: number;
    /** "YYYY-MM-DD"; the item's own when absent. */
    date?: string | undefined;
  };
  ProgressCalendar: {
    habit: Habit;
    /** The calendar begins with this day's month, "YYYY-MM-DD". */
    date: string;
  };
  Meals: {
    /** "YYYY-MM-DD"; without it the day is known by its id. */
    date?: string | undefined;
    id?: number | undefined;
  };
  NutritionGraph: object;
  Cardio: { id: number };
  CardioInputsData: {
    id: number;
    /** Seconds that were measured; absent when the results are only typed in. */
    time?: number;
  };
  CardioTimerTracker: { id: number; status: string };
  FMS: FmsParams;
  /** The form, above the results that it changes. */
  FMSEdit: FmsParams;
  Graphs: {
    /** "bodystats" or "fms", whose graph the store names; else a kind of health data. */
    type: string;
  };
  AddHealthData: {
    /** Of health data: "restingHeartRate", "bloodPressure" or "sleep". */
    type?: string;
    /** The day with which it begins, "YYYY-MM-DD". */
    date: string;
  };
  Appointment: {
    /** Left out for a new one. */
    id?: number;
    /** "YYYY-MM-DD" */
    date: string;
    /** It opens in its editor. */
    edit?: boolean;
  };
  /** The store knows which one. */
  VideoCall: object;
  ConnectAppsAndDevices: object;
  FacebookApp: object;
  FitbitApp: object;
  NokiaHealthMate: object;
  MfpApp: object;
  HealthKit: object;
  PreferredDataSource: object;
  /** A page on which an account is linked. */
  WebViewAuth: {
    uri: string;
    /** Patterns of the addresses that end it. */
    urls: string[];
    /** What it may change in the user's settings. */
    connectedType: ConnectedFlag;
  };
  NotificationFilter: object;
  NotificationCenter: object;
  DeveloperTools: object;
  PaymentInfo: object;
  /** The thread into which a product is posted, or the message that is still to be sent. */
  ProductShare: ReturnType<typeof openProductShareScreen>['payload'];
  ViewProduct: object;
  Location: object;
  SettingsAndNotifications: object;
  SettingsAndNotificationsClient: object;
  Settings: {
    /** Of notification. */
    type: string;
  };
  WorkoutsCompleted: object;
  RemindMeAt: object;
  GroupNotifications: object;
  GroupNotificationSettings: { threadID: number };
  Units: object;
  VideoQuality: object;
  Advanced: object;
  CustomIcon: object;
  EarnFreeMonths: object;
  BillingInformation: object;
  WatchGettingStartedVideo: object;
  EmailAppSupport: { subject?: string | undefined };
}

export type RouteName = keyof RouteParams;
export type ParamsOf<Name extends RouteName> = CommonParams & RouteParams[Name];

export interface Route {
  /** The route's name, unless the caller gave another one to hold several of a kind. */
  key: string;
  routeName: RouteName;
  params?: CommonParams & Record<string, unknown>;
  /** The how many-eth opening it was. `watchTop` knows the screen again by it. */
  opening?: number;
}

/**
 * Puts a screen above these. It shows the data of the client for whom it was opened, or of whoever the one below it
 * shows, and has a key of its own, also where others of its kind are open.
 */
export function above(below: Route[], route: Route, others = below): Route {
  const clientID = route.params?.clientID || below.at(-1)?.params?.clientID;
  const isTaken = (key: string) => others.some((other) => other.key === key);
  let { key } = route;
  for (let count = 2; isTaken(key); count++) key = `${route.key}#${count}`;
  return { ...route, key, ...(clientID && { params: { ...route.params, clientID } }) };
}

export interface NavState {
  /** Position of the visible route. */
  index: number;
  routes: Route[];
  isTransitioning: boolean;
  immediate?: boolean;
  /** Whether a route may be swiped back, as its last opening said. It holds for every instance of the route. */
  gesturesEnabled?: Partial<Record<RouteName, boolean>>;
  /** So many screens were opened so far. */
  openings?: number;
}

export interface ScreenProps<Name extends RouteName> {
  params: ParamsOf<Name>;
  /** Of this route, for `setParams`. */
  routeKey: string;
}

/** What both stack views, the phone's and the browser's, receive. */
export interface StackProps {
  nav: NavState;
  /** The phone's own gesture closed this card. */
  onClosed: (key: string) => void;
  onTransitionEnd: () => void;
}
