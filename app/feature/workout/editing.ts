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
  ...(workout.original && { original: convertWorkout(workout.original, change) }),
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

/** The copy in which results are entered. It keeps the original to tell what was changed. */
export const startTracking = (workout: DailyWorkout): DailyWorkout => ({ ...workout, original: workout });

type Count = number | null | undefined;
/** Of sets or rounds. Where both sides have changed it, the more. */
const joinCounts = (here: Count, before: Count, there: Count) => {
  if (here === before) return there;
  return there === before ? here : Math.max(here ?? 0, there ?? 0) || null;
};

/** A set or round in which something was entered stays, though somebody else has taken it out: its results would go along. */
const keepEntered = (joined: DailyWorkout): DailyWorkout =>
  joined.exercises.reduce((workout, { stats }, i) => {
    const row = workout.exercises[i];
    const isWhole = circuitWorkout(workout.type);
    const sets = isWhole ? workout.rounds : row?.def.sets;
    const entered = (stats ?? []).findLastIndex(isEntered) + 1;
    if (!row || !sets || entered <= sets) return workout;
    return isWhole || isGrouped(row.def)
      ? addNewSuperSet(workout, row.def.superSetID ?? 0, entered)
      : addNewSet(workout, row, entered);
  }, joined);

const findIn = (workout: DailyWorkout | undefined, row: Placed) => workout?.exercises.find(dailyExerciseById(row));

type Stats = DailyExercise['stats'];
const joinStats = (mine: Stats, known: Stats, others: Stats) =>
  Array.from({ length: Math.max(mine?.length ?? 0, others?.length ?? 0) }, (_, i) => {
    const [here, before, there] = [mine?.[i], known?.[i], others?.[i]];
    // A set that was only passed over was not changed.
    if (here && !isEntered(here) && !isEntered(before ?? here)) return there ?? here;
    return isDeepEqual(here, before) ? there : here;
  }).filter((stat) => stat !== undefined);

/** Where a row of the others belongs here: between the same exercises, of which there may be more or fewer. */
function findPlace(here: readonly DailyExercise[], others: readonly DailyExercise[], i: number): number {
  const isOneOf = (rows: typeof others) => (row: DailyExercise) => rows.some(dailyExerciseById(row));
  const first = here.findLastIndex(isOneOf(others.slice(0, i))) + 1;
  const next = here.findIndex(isOneOf(others.slice(i + 1)));
  return Math.max(first, next < 0 ? i : Math.min(i, next));
}

/**
 * What was entered here, and meanwhile elsewhere or by somebody else, in one. Against `original`, where the copy has one,
 * shows what each side has changed. Of a set that both have changed, the one from here counts.
 */
export function joinResults(
  workout: DailyWorkout,
  original: DailyWorkout | undefined,
  done: DailyWorkout,
): DailyWorkout {
  const exercises = workout.exercises.flatMap((exercise) => {
    const before = findIn(original, exercise);
    const other = findIn(done, exercise);
    if (!other) return isDeepEqual(exercise, before) ? [] : [exercise];
    const stats = joinStats(exercise.stats, before?.stats, other.stats);
    // It may have been replaced, or grouped, elsewhere.
    if (isDeepEqual(exercise.def, before?.def)) return [{ ...other, stats }];
    const sets = joinCounts(exercise.def.sets, before?.def.sets, other.def.sets);
    return [{ ...exercise, def: { ...exercise.def, sets }, stats }];
  });
  done.exercises.forEach((row, i) => {
    if (findIn(workout, row)) return;
    const before = findIn(original, row);
    // Nobody meant these results when the exercise was left out.
    const hasNewResults = !before?.stats?.length && (row.stats ?? []).some(isEntered);
    // In its place: a workout is done in its order.
    if (hasNewResults || (original && !before)) exercises.splice(findPlace(exercises, done.exercises, i), 0, row);
  });
  return keepEntered({
    ...workout,
    id: done.id,
    // Who enters results does not mean their day: somebody may have moved them meanwhile.
    date: done.date,
    rounds: joinCounts(workout.rounds, original?.rounds, done.rounds),
    exercises,
  });
}
