import {
  workoutTypes,
  type DailyExercise,
  type DailyWorkout,
  type ExerciseDef,
  type ExerciseStat,
  type LibraryExercise,
  type WorkoutType,
} from '@/api/workoutRecord';
import { generateID } from '@/core/id';
import { isDeepEqual } from '@/core/isDeepEqual';
import type { UnitsChange } from '@/core/units';
import { convertStats } from '@/feature/cardio/stats';
import { circuitWorkout, dailyExerciseById, isEntered, isGrouped, type Placed } from './groups';

/** Seconds of work in an interval. */
const INTERVAL = 60;
const SETS = 3;

export const createStat = (setID = 1): ExerciseStat => ({ id: 0, setID });

/** The library's own exercise for a rest; its version never changes, and it has no picture. */
export const createRest = (intervalTime: number) =>
  ({
    id: 326,
    name: 'Rest',
    sets: null,
    target: null,
    targetDetail: null,
    superSetID: null,
    intervalTime,
    recordType: 'rest',
    videoType: 'none',
    version: '1900-01-05 00:00:00',
  }) satisfies ExerciseDef;

// Each change gives a new workout and shares what it does not touch.

const setsFor = ({ type, rounds }: DailyWorkout, { recordType }: LibraryExercise) => {
  if (recordType === 'cardio') return 1;
  return (circuitWorkout(type) && rounds) || SETS;
};

/** At the end, in the order in which they were chosen. */
export const insertExercises = (workout: DailyWorkout, chosen: readonly LibraryExercise[]): DailyWorkout => ({
  ...workout,
  exercises: [
    ...workout.exercises,
    ...chosen.map((exercise) => ({
      def: {
        ...exercise,
        sets: setsFor(workout, exercise),
        target: '',
        intervalTime: INTERVAL,
        listTrackingId: generateID(),
      },
    })),
  ],
});

const changeExercise = (
  workout: DailyWorkout,
  row: DailyExercise,
  change: (found: DailyExercise) => DailyExercise,
): DailyWorkout => {
  const index = workout.exercises.findIndex(dailyExerciseById(row));
  return index < 0
    ? workout
    : { ...workout, exercises: workout.exercises.map((other, i) => (i === index ? change(other) : other)) };
};

/** Another exercise takes the place; what was entered stays. */
export const substituteExercise = (workout: DailyWorkout, row: DailyExercise, chosen: LibraryExercise) =>
  changeExercise(workout, row, ({ def, ...rest }) => ({
    ...rest,
    def: { listTrackingId: generateID(), ...def, ...chosen },
    dailyExerciseID: 0,
  }));

export const addNewSet = (workout: DailyWorkout, row: DailyExercise, sets: number) =>
  changeExercise(workout, row, (found) => ({ ...found, def: { ...found.def, sets } }));

/** Of a group; a circuit workout is one group as a whole. */
export function addNewSuperSet(workout: DailyWorkout, superSetID: number, sets: number): DailyWorkout {
  const isWhole = circuitWorkout(workout.type);
  return {
    ...workout,
    ...(isWhole && { rounds: sets }),
    exercises: workout.exercises.map((row) =>
      isWhole || row.def.superSetID === superSetID ? { ...row, def: { ...row.def, sets } } : row,
    ),
  };
}

type Built = Pick<DailyWorkout, 'exercises' | 'instructions' | 'rounds'>;
export const updateFromLocalState = (workout: DailyWorkout, { exercises, instructions, rounds }: Built) => ({
  ...workout,
  instructions,
  rounds,
  exercises: exercises.map((row) => ({ ...row, def: { ...row.def, listTrackingId: generateID() } })),
});

/** What the tracker has collected: members of a group come once for each round. */
export const assignWorkoutStats = (
  type: WorkoutType,
  exercises: readonly DailyExercise[],
  tracked: readonly DailyExercise[],
): DailyExercise[] =>
  exercises.map((exercise) => {
    const rows = tracked.filter(dailyExerciseById(exercise));
    if (isGrouped(exercise.def) || circuitWorkout(type))
      return { ...exercise, stats: rows.map(({ stats }, i) => stats?.[0] ?? createStat(i + 1)) };
    const [row] = rows;
    return row ? { ...exercise, stats: (row.stats ?? []).slice(0, exercise.def.sets ?? undefined) } : exercise;
  });

/** The same results in other units. */
export const convertWorkout = (workout: DailyWorkout, change: UnitsChange): DailyWorkout => ({
  ...workout,
  exercises: workout.exercises.map((row) =>
    row.stats ? { ...row, stats: row.stats.map((stat) => convertStats(stat, change, row.def.id)) } : row,
  ),
});

/** Travels with the workout to its save. */
export const markAsComplete = (workout: DailyWorkout, progress: number | null = null): DailyWorkout => ({
  ...workout,
  markAsComplete: true,
  ...(workout.type === workoutTypes.workoutInterval && { intervalProgress: progress }),
});

/** What was typed, of one set. */
export type Figures = Partial<Record<Exclude<keyof ExerciseStat, 'id' | 'setID'>, string>>;
/** Writes what was typed for one set. Sets before it that have nothing yet come with it. */
export const writeStat = (
  exercises: readonly DailyExercise[],
  row: Placed,
  setID: number,
  changed: Figures,
): DailyExercise[] =>
  exercises.map((exercise) => {
    if (!dailyExerciseById(row)(exercise)) return exercise;
    const stats = [...(exercise.stats ?? [])];
    for (let i = 0; i < setID; i += 1) stats[i] ??= createStat(i + 1);
    stats[setID - 1] = { ...createStat(setID), ...stats[setID - 1], ...changed };
    return { ...exercise, stats };
  });

/** Of sets or rounds: some may have been added on either device. */
const more = (here: number | null | undefined, there: number | null | undefined) =>
  Math.max(here ?? 0, there ?? 0) || null;

/** A workout that was begun here, and done elsewhere or by somebody else meanwhile, has the sets of both. */
export function withDoneElsewhere(workout: DailyWorkout, done: DailyWorkout): DailyWorkout {
  const exercises = workout.exercises.map((exercise) => {
    const other = done.exercises.find(dailyExerciseById(exercise));
    if (!other) return exercise;
    const stats = [...(other.stats ?? [])];
    exercise.stats?.forEach((stat, i) => {
      if (isEntered(stat) || !stats[i]) stats[i] = stat;
    });
    return { ...exercise, def: { ...exercise.def, sets: more(exercise.def.sets, other.def.sets) }, stats };
  });
  const isOnlyThere = (row: DailyExercise) =>
    !exercises.some(dailyExerciseById(row)) && (row.stats ?? []).some(isEntered);
  return {
    ...workout,
    id: done.id,
    rounds: more(workout.rounds, done.rounds),
    exercises: [...exercises, ...done.exercises.filter(isOnlyThere)],
  };
}

/** Results that are corrected here, and were by somebody else since that began, have the changes of both. */
export function withChangedElsewhere(workout: DailyWorkout, begun: DailyWorkout, now: DailyWorkout): DailyWorkout {
  const latest = <Value>(here: Value, before: Value, there: Value) => (isDeepEqual(here, before) ? there : here);
  const exercises = workout.exercises.map((exercise) => {
    const before = begun.exercises.find(dailyExerciseById(exercise));
    const there = now.exercises.find(dailyExerciseById(exercise));
    if (!before || !there) return exercise;
    const length = Math.max(exercise.stats?.length ?? 0, there.stats?.length ?? 0);
    const stats = Array.from({ length }, (_, i) => {
      const [here, old, other] = [exercise.stats?.[i], before.stats?.[i], there.stats?.[i]];
      // A set that was only passed over was not changed.
      return !old && here && !isEntered(here) ? (other ?? here) : latest(here, old, other);
    }).filter((stat) => stat !== undefined);
    const sets = latest(exercise.def.sets, before.def.sets, there.def.sets);
    return { ...exercise, def: { ...exercise.def, sets }, stats };
  });
  const isOnlyThere = (row: DailyExercise) =>
    (row.stats ?? []).some(isEntered) &&
    ![workout, begun].some((other) => other.exercises.some(dailyExerciseById(row)));
  return {
    ...workout,
    rounds: latest(workout.rounds, begun.rounds, now.rounds),
    exercises: [...exercises, ...now.exercises.filter(isOnlyThere)],
  };
}
