import { workoutTypes, type DailyExercise, type DailyWorkout, type ExerciseStat } from '@/api/workoutRecord';
import { circuitWorkout, isGrouped, roundWord, superSetTitle } from './groups';

/** An exercise as it is tracked: a member of a group comes once for each round. */
export interface TrackedExercise extends DailyExercise {
  /** Over the first member of a group. */
  superSetTitle?: string;
  /** Over the first member of each round: "Round 2". */
  roundTitle?: string;
  /** Under the last member of the last round. */
  addNewSupersetTitle?: string;
  round?: number;
  /** All that was recorded of a member; `stats` then holds only the round's. */
  statsDef?: ExerciseStat[];
  restIsNext: boolean;
}

/** The order in which a workout is done. */
export function composeExercises({ type, rounds, exercises }: DailyWorkout): TrackedExercise[] {
  const isInterval = type === workoutTypes.workoutInterval;
  const rows = exercises.map((row, i): TrackedExercise => {
    const def = circuitWorkout(type) ? { ...row.def, superSetID: 1 } : { ...row.def };
    if (isInterval) {
      def.restTime = 0;
      if (!isGrouped(def)) def.sets = 1;
    }
    return { ...row, def, restIsNext: exercises[i + 1]?.def.recordType === 'rest' };
  });
  const unfolded = new Set<number>();
  return rows.flatMap((first) => {
    const { superSetID, sets, supersetType } = first.def;
    if (!isGrouped(first.def) || !superSetID) return [first];
    if (unfolded.has(superSetID)) return [];
    unfolded.add(superSetID);
    const members = rows.filter(({ def }) => def.superSetID === superSetID);
    const word = roundWord(type, supersetType);
    const count = sets ?? 0;
    return Array.from({ length: count }, (_, i) => i + 1).flatMap((round) =>
      members.map((member, place): TrackedExercise => {
        const statsDef = member.stats ?? [];
        const isFirst = place === 0;
        const isLast = place === members.length - 1 && round === count;
        return {
          ...member,
          round,
          statsDef,
          stats: statsDef.slice(round - 1, round),
          ...(isFirst && { roundTitle: `${word} ${round}` }),
          ...(isFirst && round === 1 && { superSetTitle: superSetTitle(type, member.def, rounds) }),
          ...(isLast && { addNewSupersetTitle: `+ ADD NEW ${word.toUpperCase()}` }),
        };
      }),
    );
  });
}

/** A row of a workout, or a group of rows. */
export interface ExerciseGroup {
  superSetID: number;
  sets: number;
  exercises: DailyExercise[];
}
export type PreviewEntry = DailyExercise | ExerciseGroup;
export const isSuperSet = (entry: PreviewEntry): entry is ExerciseGroup => 'exercises' in entry;

/** A workout as it is read: each group as one. */
export function groupExercises({
  type,
  rounds,
  exercises,
}: Pick<DailyWorkout, 'type' | 'rounds' | 'exercises'>): PreviewEntry[] {
  if (circuitWorkout(type)) return [{ superSetID: 1, sets: rounds ?? 0, exercises }];
  const groups = new Map<number, ExerciseGroup>();
  return exercises.flatMap((row): PreviewEntry[] => {
    const { superSetID, sets } = row.def;
    if (!isGrouped(row.def) || !superSetID) return [row];
    const known = groups.get(superSetID);
    if (known) {
      known.exercises.push(row);
      return [];
    }
    const group = { superSetID, sets: sets ?? 0, exercises: [row] };
    groups.set(superSetID, group);
    return [group];
  });
}

/** A piece of the form in which a workout is tracked: an exercise, the head of a group, or one of the group's rounds. */
export type FormBlock = { exercise: DailyExercise } | { group: ExerciseGroup; round: number };
export const HEAD = 0;

export const formBlocks = (workout: Pick<DailyWorkout, 'type' | 'rounds' | 'exercises'>): FormBlock[] =>
  groupExercises(workout).flatMap((entry): FormBlock[] =>
    isSuperSet(entry)
      ? Array.from({ length: entry.sets + 1 }, (_, round) => ({ group: entry, round }))
      : [{ exercise: entry }],
  );

/** The exercises of which an earlier result can be shown, each once. */
export const trackedIDs = (blocks: readonly FormBlock[]): number[] => {
  const exercises = blocks.flatMap((block) => ('exercise' in block ? block.exercise : block.group.exercises));
  const tracked = exercises.filter(({ def }) => def.recordType !== 'rest' && def.recordType !== 'general');
  return [...new Set(tracked.map(({ def }) => def.id))];
};
