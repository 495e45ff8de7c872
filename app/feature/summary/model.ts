import type { RecordType } from '@/api/workoutRecord';

/** What was completed. */
export const MODES = {
  Cardio: 'cardio',
  Workout: 'workout',
  Custom: 'custom',
  Weight: 'weight',
  Habit: 'habit',
} as const;

/** What there is to celebrate. */
export const SUMMARY_TYPES = {
  Milestone: 'milestone',
  CompletedWorkout: 'completedWorkout',
  PersonalBest: 'personalBest',
  HeaviestWeight: 'heaviestWeight',
  FastestRun: 'fastestRun',
  LongestRun: 'longestRun',
  GoalWeight: 'goalWeight',
  GoalHit: 'goalHit',
  StartStreak: 'startStreak',
  CompletedHabit: 'completedHabit',
  MilestoneStreak: 'milestoneStreak',
  WinningStreak: 'winningStreak',
  OneMoreDayToRecord: 'oneMoreDayToRecord',
} as const;

/** A time has a minutes text, or minutes and seconds with a unit each. */
export type Figure = number | string | [minutes: string, seconds: string];
export type Unit = string | [ofMinutes: string, ofSeconds: string];

/** One line of an exercise's personal bests, in the user's units. */
export interface BestStatLine {
  attribute: string;
  /** Absent where only the gain is told. */
  value?: Figure;
  unit: Unit;
  improvement?: Figure;
  /** Where the gain has another unit than the value. */
  unitImprovement?: Unit;
  /** The name of the figure; a pace, which follows from the speed, is no personal best of its own. */
  type?: string;
  /** The gain is time saved. */
  decrease?: true;
}
/** Two lines that belong together, such as a weight and how long it was held. */
export type BestStatItem = BestStatLine | { compound: true; stats: BestStatLine[] };

/** Figures by name in the user's units, each gain beside its own: `maxSpeed` and `maxSpeedIncrease`. */
export type BestStatsRecord = Readonly<Record<string, number | undefined>>;

/** An exercise whose personal bests were just broken. */
export interface BrokenRecord {
  dailyExerciseID: number;
  exerciseID: number;
  name: string;
  recordType: RecordType;
  bestStats: BestStatsRecord;
  /** What the summary shows of them. */
  stats?: BestStatLine[];
}

export interface SummaryModel {
  /** Null when there is nothing to show. */
  summaryType: (typeof SUMMARY_TYPES)[keyof typeof SUMMARY_TYPES] | null;
  mode: (typeof MODES)[keyof typeof MODES];
  /** How many workouts or cardio sessions the client has completed; null when that is not known. */
  total?: number | null;
  /** The number inside the circle. */
  milestone?: number;
  brokenRecords?: BrokenRecord[];
  /** Of the cardio session. */
  id?: number;
  title: string;
  subtitle: string;
}

/** Days in a row on which a habit was kept. */
export interface Streak {
  currentStreak: number;
  longestStreak: number;
  /** The badge that these days earn. */
  milestoneHabit?: number;
  nextMilestone?: number;
  /** The streak before was interrupted. */
  streakBroken?: boolean;
}

/** Each of these exercises counts, also a rower's pace, whose speed is not told. */
export const getPBQuantity = (records: BrokenRecord[]): number =>
  records.reduce((count, { stats = [] }) => count + Math.max(1, stats.filter(({ type }) => type !== 'pace').length), 0);

/** Totals of a client, as the server counts them. */
export interface ClientSummary {
  workoutsTotal?: number;
  cardioTotal?: number;
  lastWeight?: number | null;
  lastWeightDate?: string | null;
}
