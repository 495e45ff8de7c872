import type { DAY } from '@/ui/format/day';

export type DayName = (typeof DAY)[keyof typeof DAY];

/** What is eaten by the measure of a hand. A kind that doesn't count is null. */
export interface NutritionPortion {
  /** 0: with each meal; above it, with so many meals at least. */
  numberOfMeals: number;
  showHandPortionGuide: boolean;
  carbs: number | null;
  protein: number | null;
  fat: number | null;
  veggies: number | null;
}

/** When a habit is to be done, and how. */
export interface HabitSchedule {
  /** "YYYY-MM-DD" */
  startDate: string;
  /** "week" */
  durationType: string;
  duration: number;
  repeatDetail: { dayOfWeeks: DayName[] };
  /** `nutritionPortion` is null for habits that count no portions. */
  habitsDetail: { nutritionPortion: NutritionPortion | null };
}

/** A plan before the service knows it. */
export interface NewHabit extends HabitSchedule {
  userID: number;
  type: string;
  name: string;
}

/** A plan: one habit of a client, on some days of the week for some weeks. */
export interface Habit extends Omit<NewHabit, 'habitsDetail'> {
  id: number;
  /** What is missing is as usual for the type. */
  habitsDetail: { nutritionPortion: Partial<NutritionPortion> | null };
  /** The last day, "YYYY-MM-DD". */
  endDate?: string;
  currentStreak?: number;
  longestStreak?: number;
  longestStreakStartDate?: string | null;
  longestStreakEndDate?: string | null;
  /** The current streak is the longest one. */
  streakBroken?: boolean;
  totalItems?: number;
  totalCompleted?: number;
  totalCompletedAllTime?: number;
}

/** One day of a plan. */
export interface HabitDailyItem {
  id: number;
  userID: number;
  type: string;
  name: string;
  /** "YYYY-MM-DD" */
  date: string;
  status: 'scheduled' | 'tracked';
  habit: Habit;
}

/** How a habit goes once a day is checked off. */
export interface HabitStreak {
  currentStreak: number;
  longestStreak: number;
  /** The streak, where it is worth a celebration; else 0. */
  milestoneHabit: number;
  streakBroken: boolean;
  nextMilestone: number;
}

/** A name that the trainer has given to a habit before. */
export interface CustomHabitType {
  customTypeID: number;
  name: string;
}

export const PLAN_STATUS = { UPCOMING: 'upcoming', CURRENT: 'current', PAST: 'past' } as const;
export type PlanStatus = (typeof PLAN_STATUS)[keyof typeof PLAN_STATUS];

/** The plans of one status, as many as are loaded. */
export interface HabitPlans {
  habits: Habit[];
  /** Null until the first page has come. */
  total: number | null;
}
export const noPlans: HabitPlans = { habits: [], total: null };

/** What is waited for, as `useIsBusy` knows it. */
export const busyHabitDay = (dailyItemID: number) => `habit day ${dailyItemID}`;
export const busyHabitPlans = (userID: number, status: PlanStatus) => `${status} habits ${userID}`;
export const busyMonths = (startDate: string) => `months from ${startDate}`;
