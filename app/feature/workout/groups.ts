import {
  workoutTypes,
  type DailyExercise,
  type DailyWorkout,
  type ExerciseDef,
  type ExerciseStat,
} from '@/api/workoutRecord';
import { colors } from '@/ui/theme/colors';

/** Members of a group stand next to each other and share its number. */
export const isGrouped = ({ superSetID }: Pick<ExerciseDef, 'superSetID'>) => (superSetID ?? 0) > 0;

export const circuitWorkout = (type: DailyWorkout['type'] | undefined) => type === workoutTypes.workoutCircuit;
export const circuitMode = (supersetType: ExerciseDef['supersetType']) => supersetType === 'circuit';
/** Done in rounds, not in sets. */
export const circuit = (type: DailyWorkout['type'] | undefined, supersetType: ExerciseDef['supersetType']) =>
  circuitWorkout(type) || circuitMode(supersetType);
/** What a group is done in. */
export const roundWord = (...group: Parameters<typeof circuit>) => (circuit(...group) ? 'Round' : 'Set');

/** Groups that follow each other differ. */
export const groupColor = (superSetID: number) => {
  const { dividerColor, dividerColorNext } = colors.workoutBuilder;
  return superSetID % 2 === 0 ? dividerColorNext : dividerColor;
};

/** "3 sets" */
export const count = (number: number | null | undefined, one: 'set' | 'round') =>
  `${number ?? 0} ${one}${number === 1 ? '' : 's'}`;

/** Of the group that begins with this exercise. */
export function superSetTitle(type: DailyWorkout['type'], def: ExerciseDef, rounds?: number | null): string {
  if (circuitWorkout(type) && rounds) return `Perform as a circuit workout of ${count(rounds, 'round')}`;
  return circuitMode(def.supersetType)
    ? `Circuit of ${count(def.sets, 'round')}`
    : `Superset of ${count(def.sets, 'set')}`;
}

/** The service's number; until it has given one, our own. */
export const exerciseId = ({ dailyExerciseID, def }: DailyExercise): number | string | undefined =>
  dailyExerciseID || def.listTrackingId || dailyExerciseID;

/** Which exercise of a workout is meant. */
export interface Placed {
  dailyExerciseID?: number | undefined;
  def: ExerciseDef;
}
export const dailyExerciseById =
  ({ dailyExerciseID, def: { listTrackingId } }: Placed) =>
  (other: Placed) =>
    (Boolean(other.dailyExerciseID) && other.dailyExerciseID === dailyExerciseID) ||
    (Boolean(other.def.listTrackingId) && other.def.listTrackingId === listTrackingId);

/** Seconds that an interval workout takes. */
export const computeTotalTime = (exercises: readonly DailyExercise[]) =>
  exercises.reduce((sum, { def }) => sum + (def.intervalTime ?? 0) * ((isGrouped(def) && def.sets) || 1), 0);
/** In percent. */
export const intervalProgress = (progress: number | null | undefined, total: number) =>
  progress && total ? Math.round((progress / total) * 100) : 0;

/** An interval workout that was begun, and not done to its end. */
export const isUnfinished = ({ type, status, intervalProgress: progress, exercises }: Partial<DailyWorkout>) =>
  type === workoutTypes.workoutInterval &&
  status !== 'scheduled' &&
  intervalProgress(progress, computeTotalTime(exercises ?? [])) < 100;

/** An entered zero counts. */
export const isEntered = ({ id: _id, setID: _setID, ...figures }: ExerciseStat) =>
  Object.values(figures).some((figure) => figure !== null && figure !== undefined && figure !== '');

export const hasEnteredStats = (workout: Pick<DailyWorkout, 'exercises'> | undefined) =>
  (workout?.exercises ?? []).some(({ stats }) => (stats ?? []).some(isEntered));
