import { createAccomplishmentsService } from '@/api/accomplishment';
import { createAppointmentsService } from '@/api/appointment';
import { createAutoMessageService } from '@/api/automessage';
import { createBodyStatsService } from '@/api/bodystats';
import { createCalendarService } from '@/api/calendar';
import { createCommentService } from '@/api/comment';
import { createCardioService } from '@/api/dailyCardio';
import { createDailyNutritionService } from '@/api/dailyNutrition';
import { createDailyWorkoutService } from '@/api/dailyWorkout';
import { createDeviceService } from '@/api/device';
import { createExerciseService } from '@/api/exercise';
import { createFileService } from '@/api/file';
import { createFitbitService } from '@/api/fitbit';
import { createFmsService } from '@/api/fms';
import { createGoalService } from '@/api/goal';
import { createGraphsService } from '@/api/graph';
import { createGroupService } from '@/api/group';
import { createHabitsService } from '@/api/habits';
import { createHealthDataService } from '@/api/healthData';
import { createLocationService } from '@/api/location';
import { createMealPlanService } from '@/api/mealPlan';
import { createMessengerService } from '@/api/message';
import { createMfpService } from '@/api/mfp';
import { createOAuth2Service } from '@/api/oAuth2';
import { createPhotoService } from '@/api/photos';
import { createProgramService } from '@/api/program';
import { createReminderService } from '@/api/reminder';
import { createRequestService } from '@/api/requestService';
import { serverConfig } from '@/api/serverConfig';
import { createPaymentInfoService, createStoreService } from '@/api/store';
import { createSystemSupportService } from '@/api/sys';
import { createTimelineService } from '@/api/timeline';
import { createTrainerNoteService } from '@/api/trainerNote';
import { createTrainingPlanService } from '@/api/trainingPlan';
import { createQdUsageService } from '@/api/usage';
import { createClientPickerService, createUserService } from '@/api/user';
import { createUserGroupService } from '@/api/userGroup';
import { createNotificationCenterService } from '@/api/userNotification';
import { createUserTagService } from '@/api/userTag';
import { createUploadVideoService } from '@/api/videoUpload';
import { createWithingsService } from '@/api/withings';
import { createWorkoutDefService } from '@/api/workoutDef';
import { AppState } from '@/core/appState';
import { DeviceForm } from '@/core/deviceForm';
import { SystemLimit } from '@/core/systemLimit';
import * as User from '@/base/account/selectors';
import * as WhiteLabel from '@/feature/branding/selectors';
import { ClientDashboard } from '@/feature/dashboard/selectors';
import { Uploader } from '@/feature/files/uploadModel';
import { Enterprise } from '@/feature/login/enterprise';
import { Splash } from '@/feature/login/splash';
import { LoginSequence } from '@/feature/loginSequence/permissions';
import * as Messenger from '@/feature/messenger/model';
import * as Group from '@/base/settings/selectors';
import { Units } from '@/base/settings/units';
import { Migrations } from '@/lifecycle/olderApp';
import { SharedGroupPrefs } from '@/lifecycle/sharedGroupPrefs';
import { QdUsage } from '@/lifecycle/usageModel';
import { handleNetworkResult } from '@/live/queues/actions';
import { Sync } from '@/live/queues/model';
import * as NotificationCenterModule from '@/notifications/center/model';
import { Reminder } from '@/notifications/reminders/schedule';
import { PushNotifications } from '@/notifications/registration';
import { showPopup } from '@/notifications/popup/showPopup';
import { createWebSocketClient } from '@/live/webSocket';
import { Workflow } from '@/navigation/workflow/selectors';
import { UriParser } from '@/navigation/deepLinks/uriParser';
import { RouteNames } from '@/navigation/routeNames';
import { InfoBlock } from '@/ui/components/overlay/infoBlock';
import { getCurrentDate, getTimeStamp } from '@/ui/format/dateHelper';
import * as datetime from '@/ui/format/datetime';
import { ImageCache } from '@/ui/media/imageCache';
import { VideoQuality } from '@/ui/media/videoQuality';
import { VideoRecording } from '@/ui/media/videoRecording';

/**
 * What every epic receives: the one request service, a service for each of the server's path families, and the shared
 * objects of the features. Created once; each entry joins when it is built. The mixed spelling of the keys is fixed.
 * Their order: Shared, SystemLimit, WhiteLabel, Enterprise, User, Profile, Group, Workflow, networkQueueHandler,
 * RouteNames, Sync, Calendar, DateHelper, RequestService, Units, InfoBlock, Appointments, Photos, Reminder,
 * PushNotifications, VideoRecording, Messenger, Uploader, Ws, AppState, Payment, showPopup, ConnectApps, MealPlan,
 * FileViewer, Exercise, ManageExercise, LoginSequence, VideoQuality, Splash, Migrations, NotificationCenterModule,
 * LocationTrainerPickerModule, ClientList, ClientFilter, Comments, Attachment, WorkoutBuilder, WorkoutDef, Cardio,
 * BodyStats, Errors, ImageCache, Nutrition, BestStats, WorkoutTracker, UriParser, QdUsage, RPE, Habits,
 * HealthKitManager, HealthData, Graph, AppleWatch, Product, ClientDashboard, SharedGroupPrefs.
 */
export function createServiceRegistry() {
  const RequestService = createRequestService(serverConfig);
  return {
    // Services
    userService: createUserService(RequestService),
    groupService: createGroupService(RequestService),
    fileService: createFileService(RequestService),
    dailyWorkoutService: createDailyWorkoutService(RequestService),
    trainingPlanService: createTrainingPlanService(RequestService),
    exerciseService: createExerciseService(RequestService),
    calendarService: createCalendarService(RequestService),
    bodyStatsService: createBodyStatsService(RequestService),
    fmsService: createFmsService(RequestService),
    mealPlanService: createMealPlanService(RequestService),
    dailyNutritionService: createDailyNutritionService(RequestService),
    workoutDefService: createWorkoutDefService(RequestService),
    cardioService: createCardioService(RequestService),
    clientPickerService: createClientPickerService(RequestService),
    appointmentsService: createAppointmentsService(RequestService),
    ReminderService: createReminderService(RequestService),
    NotificationCenterService: createNotificationCenterService(RequestService),
    PhotoService: createPhotoService(RequestService),
    messengerService: createMessengerService(RequestService),
    userGroupService: createUserGroupService(RequestService),
    deviceService: createDeviceService(RequestService),
    trainerNoteService: createTrainerNoteService(RequestService),
    goalService: createGoalService(RequestService),
    GraphsService: createGraphsService(RequestService),
    SystemSupportService: createSystemSupportService(RequestService),
    uploadVideoService: createUploadVideoService(RequestService),
    paymentInfoService: createPaymentInfoService(RequestService),
    programService: createProgramService(RequestService),
    autoMessageService: createAutoMessageService(RequestService),
    timelineService: createTimelineService(RequestService),
    locationService: createLocationService(RequestService),
    userTagService: createUserTagService(RequestService),
    oAuth2Service: createOAuth2Service(RequestService),
    commentService: createCommentService(RequestService),
    accomplishmentsService: createAccomplishmentsService(RequestService),
    QdUsageService: createQdUsageService(),
    MfpService: createMfpService(RequestService),
    withingsService: createWithingsService(RequestService),
    fitbitService: createFitbitService(RequestService),
    habitsService: createHabitsService(RequestService),
    StoreService: createStoreService(RequestService),
    healthDataService: createHealthDataService(RequestService),
    // Shared objects
    Shared: { constants: { deviceInfo: DeviceForm }, util: { datetime } },
    SystemLimit,
    WhiteLabel,
    Enterprise,
    User,
    Group,
    Workflow,
    networkQueueHandler: handleNetworkResult,
    RouteNames,
    Sync,
    DateHelper: { getCurrentDate, getTimeStamp },
    RequestService,
    Units,
    InfoBlock,
    Reminder,
    PushNotifications,
    VideoRecording,
    Messenger,
    Uploader,
    Ws: createWebSocketClient(),
    AppState,
    showPopup,
    LoginSequence,
    VideoQuality,
    Splash,
    Migrations,
    NotificationCenterModule,
    ImageCache,
    UriParser,
    QdUsage,
    ClientDashboard,
    SharedGroupPrefs,
  };
}
