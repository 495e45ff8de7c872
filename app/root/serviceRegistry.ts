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
import { AppleWatch, HealthKitManager } from '@/platform/healthStore';
import { LoginSequence } from '@/feature/loginSequence/permissions';
import { SharedGroupPrefs } from '@/lifecycle/sharedGroupPrefs';
import { Reminder } from '@/notifications/reminders/schedule';
import { PushNotifications } from '@/notifications/registration';
import { createWebSocketClient } from '@/live/webSocket';
import { ImageCache } from '@/ui/media/imageCache';

/**
 * What epics reach the outside with, created once: the one request service, a service for each of the server's path
 * families, and what talks to the phone. Tests hand in fakes. Selectors, rules and the app's own events are imported.
 */
export function createServiceRegistry() {
  const RequestService = createRequestService(serverConfig);
  ImageCache.connect(RequestService);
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
    // What else reaches outside the app
    RequestService,
    AppleWatch,
    HealthKitManager,
    Ws: createWebSocketClient(() => RequestService.fetch({ url: 'user/tOSCheck' })),
    ImageCache,
    LoginSequence,
    PushNotifications,
    Reminder,
    SharedGroupPrefs,
  };
}
