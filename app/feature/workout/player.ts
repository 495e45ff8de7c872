import type { DailyExercise } from '@/api/workoutRecord';
import { workoutInterval } from '@/ui/texts/tracking';

/** What the players are doing. */
export const timerStatuses = {
  prepare: 'prepare',
  inProgress: 'inProgress',
  paused: 'paused',
  stopped: 'stopped',
  playVideo: 'playVideo',
  completed: 'completed',
} as const;
export type TimerStatus = keyof typeof timerStatuses;

/** Stands after the last exercise. */
export const END_NAME = workoutInterval.workoutEndName;
export type IntervalRow = Omit<DailyExercise, 'def'> & {
  def: Omit<DailyExercise['def'], 'recordType'> & { recordType: DailyExercise['def']['recordType'] | 'workoutEnd' };
  /** Nobody rests after the last exercise. */
  skipRest?: boolean;
};

const END: IntervalRow = { def: { id: 0, name: END_NAME, recordType: 'workoutEnd', intervalTime: 0 } };

/** The rows of an interval workout as they are played. */
export function modifyExercise(rows: readonly DailyExercise[]): IntervalRow[] {
  const last = rows.findLastIndex(({ def }) => def.recordType !== 'rest');
  return [...rows.map((row, i) => (i > last ? { ...row, skipRest: true } : row)), END];
}

// Progress is the number of seconds since the start of the workout.

const lengthOf = ({ def }: IntervalRow) => def.intervalTime ?? 0;
export const getTotalTime = (rows: readonly IntervalRow[]) => rows.reduce((sum, row) => sum + lengthOf(row), 0);
const endOf = (rows: readonly IntervalRow[], index: number) => getTotalTime(rows.slice(0, index + 1));

/** At the end of a row the next one begins. */
export function getIndexByProgress(rows: readonly IntervalRow[], progress: number | null | undefined): number {
  if (!progress) return 0;
  const index = rows.findIndex((_row, i) => endOf(rows, i) > progress);
  return index < 0 ? rows.length - 1 : index;
}
/** Seconds left in a row. */
export const getTimeByProgress = (rows: readonly IntervalRow[], progress: number, index: number) =>
  endOf(rows, index) - progress;
/** The progress at which so many seconds of a row are left. */
export const getProgress = (rows: readonly IntervalRow[], index: number, time: number) => endOf(rows, index) - time;

export const getTimerStatus = (rows: readonly IntervalRow[], progress: number): TimerStatus =>
  progress >= getTotalTime(rows) ? 'completed' : 'prepare';
