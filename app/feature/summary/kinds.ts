import { workoutStatus, type WorkoutStatus } from '@/api/workoutRecord';
import { SUMMARY_TYPES, type BrokenRecord, type Streak, type SummaryModel } from './model';

type Kind = SummaryModel['summaryType'];

/** What a better figure is celebrated as. A pace follows from the speed. */
const SUMMARY_BY_STAT: Readonly<Record<string, NonNullable<Kind>>> = {
  maxWeight: 'heaviestWeight',
  maxLoad: 'heaviestWeight',
  maxReps: 'personalBest',
  maxSpeed: 'fastestRun',
  maxDistance: 'longestRun',
  maxTime: 'personalBest',
  minTime: 'personalBest',
  maxLoadWeight: 'heaviestWeight',
  maxLoadTime: 'personalBest',
  oneRepMax: 'heaviestWeight',
  threeRepMax: 'heaviestWeight',
  fiveRepMax: 'heaviestWeight',
  tenRepMax: 'heaviestWeight',
};

/** A first completion and every new best are worth it. */
export const showSummary = (previous: WorkoutStatus, next: WorkoutStatus, records?: readonly unknown[] | null) =>
  (previous === workoutStatus.scheduled && next !== workoutStatus.scheduled) || Boolean(records?.length);

/** Of a workout or a cardio session. Null without a total: then there is nothing to tell. */
export function getSummaryType(records: readonly BrokenRecord[], total: number | null, milestone: number | null): Kind {
  if (total === null) return null;
  if (milestone) return SUMMARY_TYPES.Milestone;
  if (records.length === 0) return SUMMARY_TYPES.CompletedWorkout;
  const lines = records.flatMap(({ stats = [] }) => stats);
  const [kind, ...others] = new Set(lines.flatMap(({ type = '' }) => SUMMARY_BY_STAT[type] ?? []));
  return kind && others.length === 0 ? kind : SUMMARY_TYPES.PersonalBest;
}

/** Null on a day that begins no streak. */
export function getHabitSummaryType({ currentStreak, longestStreak, milestoneHabit, streakBroken }: Streak): Kind {
  if (!currentStreak) return null;
  if (currentStreak === 1) return SUMMARY_TYPES.StartStreak;
  if (milestoneHabit) return SUMMARY_TYPES.MilestoneStreak;
  if (streakBroken || currentStreak > longestStreak) return SUMMARY_TYPES.WinningStreak;
  return currentStreak === longestStreak ? SUMMARY_TYPES.OneMoreDayToRecord : SUMMARY_TYPES.CompletedHabit;
}
