import type { NotificationItem } from '@/api/userNotification';

export type View = 'all' | 'unread';
export const views = [
  { name: 'All', value: 'all' },
  { name: 'Unread Only', value: 'unread' },
] as const satisfies { name: string; value: View }[];

/** So many items are loaded at a time. */
export const PAGE_LENGTH = 20;
/** As `usePages` knows the list. */
export const NOTIFICATIONS = 'notifications';
/** `whileBusy`: a mark is on its way. The service counts the next page by it. */
export const MARKING = 'notification mark';

export const getNextStatus = (status: NotificationItem['status'] | undefined): NotificationItem['status'] =>
  status === 'unread' ? 'read' : 'unread';

/** An item of the list, or what a push notification tells in its place. */
export type TargetItem = Pick<NotificationItem, 'data' | 'title' | 'message'> & { date?: string };

export type Target =
  | 'openProfile'
  | 'openDailyWorkout'
  | 'openCardio'
  | 'openExerciseLibrary'
  | 'openProfileVideo'
  | 'openWelcomeVideo'
  | 'openCalendar'
  | 'openTrainingPlan'
  | 'openMessage'
  | 'openGroup'
  | 'openDailyWorkoutComment'
  | 'openCardioComment'
  | 'openBodyStatsComment'
  | 'openProgressPhotoComment'
  | 'openDailyNutritionComment'
  | 'openGoal'
  | 'openMfpAppScreen'
  /** Nothing on the phone shows it. */
  | 'none';

type Data = NotificationItem['data'];
const choose = (table: Record<string, Target>, key = ''): Target =>
  Object.hasOwn(table, key) ? (table[key] ?? 'none') : 'none';

const toVideo = ({ action }: Data) =>
  choose(
    {
      'refreshVideo.exerciseVideo': 'openExerciseLibrary',
      'refreshVideo.profileVideo': 'openProfileVideo',
      'refreshVideo.welcomeVideo': 'openWelcomeVideo',
    },
    action,
  );
const toTraining = ({ workoutType }: Data) => (workoutType === 'cardio' ? 'openCardio' : 'openDailyWorkout');
const toTrainerUpdate = ({ action }: Data, isTrainer: boolean) =>
  isTrainer
    ? 'none'
    : choose(
        {
          'trainerUpdate.trainingPlan': 'openTrainingPlan',
          'trainerUpdate.mealPlan': 'openTrainingPlan',
          'trainerUpdate.middleware': 'openCalendar',
          'trainerUpdate.calendar': 'openCalendar',
        },
        action,
      );
const toComment = ({ attachType, workoutType }: Data) =>
  choose(
    {
      dailyWorkout: workoutType === 'cardio' ? 'openCardioComment' : 'openDailyWorkoutComment',
      bodyStats: 'openBodyStatsComment',
      dailyNutrition: 'openDailyNutritionComment',
      progressPhoto: 'openProgressPhotoComment',
    },
    attachType,
  );
/** A push notification does not tell the kind of goal. */
const toHitGoal = ({ goalType = 'textGoal' }: Data) =>
  choose({ weightGoal: 'openGoal', textGoal: 'openGoal' }, goalType);

const TARGETS: Record<string, Target | ((data: Data, isTrainer: boolean) => Target)> = {
  videoLive: toVideo,
  subsequentWorkout: toTraining,
  personalBest: toTraining,
  firstWorkout: toTraining,
  paymentEvent: (_data, isTrainer) => (isTrainer ? 'openProfile' : 'none'),
  newPurchase: 'openProfile',
  newClient: 'openProfile',
  NewClientAssigned: 'openProfile',
  AutoSync: 'openProfile',
  paymentSelfCancel: 'openProfile',
  trainerUpdate: toTrainerUpdate,
  'comment.new': toComment,
  newComment: toComment,
  newCommentReaction: toComment,
  'msg.addUser': 'openGroup',
  'msg.new': 'openMessage',
  message: 'openMessage',
  hitTextGoal: toHitGoal,
  'goal.weightGoal.updated': 'openGoal',
  'goal.nutrition.updated': 'openGoal',
  'goal.textGoal.updated': 'openGoal',
  mfpSyncFailed: 'openMfpAppScreen',
};

/** What a press on an item opens. Payments and referrals are only on the web. */
export function getTarget(data: Data, isTrainer: boolean): Target {
  const { type = '' } = data;
  const target = Object.hasOwn(TARGETS, type) ? TARGETS[type] : 'none';
  return typeof target === 'function' ? target(data, isTrainer) : (target ?? 'none');
}
