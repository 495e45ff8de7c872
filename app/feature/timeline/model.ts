/** What the service calls the things that happen; habits arrive as one kind and are told as two. */
export const activityTypes = {
  ACTIVITY_WORKOUT: 'activityWorkout',
  ACTIVITY_CARDIO: 'activityCardio',
  MISSED_WORKOUT: 'missedWorkout',
  MISSED_CARDIO: 'missedCardio',
  BODY_STATS: 'bodyStats',
  PROGRESS_PHOTO: 'progressPhoto',
  CLIENT_SETUP: 'clientSetup',
  THIRD_PARTY_CONNECT: 'thirdPartyConnect',
  PAYMENT_FAILED: 'paymentFailed',
  PAYMENT_ADD_CREDIT_CARD: 'paymentAddCreditCard',
  PAYMENT_UPDATE_CREDIT_CARD: 'paymentUpdateCreditCard',
  PAYMENT_INVITATION: 'paymentInvitation',
  PAYMENT_INVOICE: 'paymentInvoice',
  PAYMENT_REFUND: 'paymentRefund',
  PAYMENT_TRAINER_PURCHASE: 'paymentTrainerPurchase',
  PAYMENT_NEW_CLIENT_PURCHASE: 'paymentNewClientPurchase',
  PAYMENT_INVITATION_PURCHASE: 'paymentInvitationPurchase',
  PAYMENT_DECLINE_PURCHASE: 'paymentDeclinePurchase',
  PAYMENT_SELF_CANCEL: 'paymentSelfCancel',
  AUTOMATION_PAYMENT: 'automationPayment',
  AUTOMATION_EXTERNAL: 'automationExternal',
  AUTO_IMPORTED_USER: 'autoImportedUser',
  NUTRITION_HIT_GOAL: 'nutritionHitGoal',
  COMMENT_WORKOUT: 'commentWorkout',
  COMMENT_CARDIO: 'commentCardio',
  COMMENT_BODYSTAT: 'commentBodyStats',
  COMMENT_PHOTO: 'commentPhoto',
  COMMENT_NUTRITION: 'commentNutrition',
  GOAL_HIT_WEIGHT: 'hitWeightGoal',
  GOAL_HIT_TEXT: 'hitTextGoal',
  HABITS_NON_STREAK: 'habitsNonStreak',
  HABITS_STREAK: 'habitsStreak',
} as const;
export type ActivityType = (typeof activityTypes)[keyof typeof activityTypes];

type Maybe<Value> = Value | null | undefined;

interface Named {
  id: number;
  name: string;
  date?: Maybe<string>;
}
interface Invoice {
  invoiceNumber?: Maybe<number | string>;
}
export interface CompletedHabit {
  habitsDailyItemID: number;
  name: string;
  streak: number;
  streakMilestone: number;
}

/** What the kinds of activities tell; each has a few of these, and none can be relied on. */
export interface ActivityData {
  dailyWorkout?: Maybe<Named & { rpe?: Maybe<number> }>;
  personalBests?: Maybe<number>;
  numberOfComments?: Maybe<number>;
  milestoneWorkout?: Maybe<number>;
  distance?: Maybe<number>;
  /** Seconds. */
  time?: Maybe<number>;
  exerciseID?: Maybe<number>;
  bodyStatusID?: Maybe<number>;
  date?: Maybe<string>;
  weight?: Maybe<number>;
  fat?: Maybe<number>;
  bloodPressureSystolic?: Maybe<number>;
  bloodPressureDiastolic?: Maybe<number>;
  heartRate?: Maybe<number>;
  photoDate?: Maybe<string>;
  connectedApp?: Maybe<string>;
  retryCount?: Maybe<number>;
  willRetry?: Maybe<boolean>;
  isArchived?: Maybe<boolean>;
  invoice?: Maybe<Invoice>;
  plan?: Maybe<{ name: string; type?: Maybe<string> }>;
  subscription?: Maybe<{ status?: Maybe<string>; startDate?: Maybe<string> }>;
  program?: Maybe<Named>;
  userGroups?: Maybe<{ name: string }[]>;
  trainer?: Maybe<{ firstName: string; lastName: string }>;
  applicationType?: Maybe<string>;
  dailyNutrition?: Maybe<{ id: number; date?: Maybe<string> }>;
  bodyStats?: Maybe<{ id: number }>;
  photo?: Maybe<{ id: number; date?: Maybe<string> }>;
  goal?: Maybe<{ id: number; weightGoal?: Maybe<number>; textGoal?: Maybe<string> }>;
  habits?: Maybe<CompletedHabit[]>;
}

/** Something that a client has done, or that was done for one. */
export interface TimelineActivity {
  id: number;
  type: string;
  /** UTC, "YYYY-MM-DD HH:mm:ss" */
  date: string;
  /** Whom it concerns, if anybody. */
  user: { id: number; firstName: string; lastName: string; profileIconUrl?: string | null } | null;
  data: ActivityData;
  /** A refund has these beside its data. */
  charge?: Maybe<{ amount?: Maybe<number>; amountRefunded?: Maybe<number> }>;
  invoice?: Maybe<Invoice>;
}

/** Whose activities are shown. */
export const views = {
  all: { name: 'All Locations', value: 'all' },
  trainer: { name: 'My Clients Only', value: 'trainer' },
} as const;
export type View = keyof typeof views;

/** So many activities are loaded at a time. */
export const PAGE = 15;
/** As `usePages` knows the list. */
export const ACTIVITIES = 'activities';

/** What the service is asked by. Only the view can be chosen so far. */
export interface TimelineFilter {
  view: View;
  clientID: number | null;
  trainerID: number | null;
  locationID: number | null;
  userGroupID: number | null;
  category: string;
}
