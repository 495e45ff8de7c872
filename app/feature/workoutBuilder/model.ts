import type { DailyExercise, ExerciseDef, LibraryExercise, WorkoutType } from '@/api/workoutRecord';
import { generateID } from '@/core/id';
import { createRest as restExercise } from '@/feature/workout/editing';
import { isGrouped } from '@/feature/workout/groups';

// A workout as it is built: rows and groups of rows. The service knows a flat list, whose groups are numbers.

/** Video workouts are made elsewhere. */
export type BuiltWorkoutType = Exclude<WorkoutType, 'workoutVideo'>;
/** A superset rests after its last member, a circuit as each member says. */
export type GroupType = 'superset' | 'circuit';

interface Tracked {
  /** Who the row is, as long as the builder is open. The service never hears of it. */
  listTrackingId: string;
}
export interface BuilderRow extends Tracked, Omit<DailyExercise, 'def'> {
  type: 'exercise' | 'rest';
  exercise: ExerciseDef;
}
export interface BuilderGroup extends Tracked {
  type: 'superset';
  supersetType: GroupType;
  /** Of a circuit its rounds. */
  sets: number;
  exercises: BuilderRow[];
}
export type BuilderItem = BuilderRow | BuilderGroup;
export const isSet = (item: BuilderItem): item is BuilderGroup => item.type === 'superset';

/** What a picker changes of a row. */
export type ItemChange = Partial<Pick<ExerciseDef, 'sets' | 'intervalTime' | 'restTime' | 'target' | 'targetDetail'>>;

export const SETS = 3;
const INTERVAL = 60;

const createRow = (type: BuilderRow['type'], exercise: ExerciseDef): BuilderRow => ({
  type,
  exercise,
  listTrackingId: generateID(),
});

export function createExercise(
  exercise: LibraryExercise,
  restTime: number | null = 0,
  type: WorkoutType | null = null,
): BuilderRow {
  const { recordType } = exercise;
  const isGeneral = recordType === 'general';
  return createRow('exercise', {
    ...exercise,
    sets: isGeneral || recordType === 'cardio' ? 1 : SETS,
    target: null,
    intervalTime: INTERVAL,
    restTime: type === 'workoutRegular' && !isGeneral ? restTime : 0,
  });
}

export const createRest = (seconds: number) => createRow('rest', restExercise(seconds));

const changeRow = (row: BuilderRow, values: ItemChange): BuilderRow => ({
  ...row,
  exercise: { ...row.exercise, ...values },
});

export function createSuperSet(
  rows: readonly BuilderRow[],
  type: WorkoutType | null,
  supersetType: GroupType,
): BuilderGroup {
  const restsAtEnd = type === 'workoutRegular' && supersetType === 'superset';
  return {
    type: 'superset',
    supersetType,
    sets: SETS,
    listTrackingId: generateID(),
    exercises: rows.map((row, i) =>
      changeRow(row, { sets: SETS, ...(restsAtEnd && i < rows.length - 1 && { restTime: 0 }) }),
    ),
  };
}

/** Without groups: their members stand in their places. */
export const ungroup = (items: readonly BuilderItem[]): BuilderRow[] =>
  items.flatMap((item) => (isSet(item) ? item.exercises : item));

/** A group takes in the rows that were selected with it, which are done as often as the group from then on. */
function mergeWithSuperSet(items: readonly BuilderItem[], selected: readonly BuilderItem[], group: BuilderGroup) {
  const exercises = ungroup(selected).map((row) => changeRow(row, { sets: group.sets }));
  const merged = { ...group, exercises };
  return items.flatMap((item) => (item === group ? merged : selected.includes(item) ? [] : item));
}

export function groupItems(
  items: readonly BuilderItem[],
  ids: readonly string[],
  type: WorkoutType | null,
  supersetType: GroupType,
): BuilderItem[] {
  const selected = items.filter(({ listTrackingId }) => ids.includes(listTrackingId));
  const group = selected.find(isSet);
  if (group) return mergeWithSuperSet(items, selected, group);
  const created = createSuperSet(ungroup(selected), type, supersetType);
  return items.flatMap((item) => (item === selected[0] ? created : selected.includes(item) ? [] : item));
}

/** In a group each member takes the values, too. */
export const changeItem = (items: readonly BuilderItem[], id: string, values: ItemChange): BuilderItem[] =>
  items.map((item) => {
    const isMeant = item.listTrackingId === id;
    if (!isSet(item)) return isMeant ? changeRow(item, values) : item;
    const exercises = item.exercises.map((row) =>
      isMeant || row.listTrackingId === id ? changeRow(row, values) : row,
    );
    return { ...item, ...(isMeant && values.sets && { sets: values.sets }), exercises };
  });

/** Members of a group find each other by its number, also where others stand between them. */
export function convertExercisesToData(exercises: readonly DailyExercise[]): BuilderItem[] {
  const items: BuilderItem[] = [];
  const groups = new Map<unknown, BuilderGroup>();
  for (const { def, ...rest } of exercises) {
    const row = { ...rest, ...createRow(def.recordType === 'rest' ? 'rest' : 'exercise', def) };
    const group = groups.get(def.superSetID);
    if (!isGrouped(def)) items.push(row);
    else if (group) group.exercises.push(row);
    else {
      const created: BuilderGroup = {
        type: 'superset',
        supersetType: def.supersetType === 'circuit' ? 'circuit' : 'superset',
        sets: def.sets ?? SETS,
        listTrackingId: generateID(),
        exercises: [row],
      };
      groups.set(def.superSetID, created);
      items.push(created);
    }
  }
  return items;
}

/** `rounds` are those of a circuit workout. Sets that were taken out take their results along. */
export function buildExercises(items: readonly BuilderItem[], rounds?: number): DailyExercise[] {
  let group = 0;
  return items.flatMap((item) => {
    const place = isSet(item)
      ? { superSetID: (group += 1), supersetType: item.supersetType }
      : { superSetID: 0, supersetType: 'none' as const };
    const sets = isSet(item) ? item.sets : rounds;
    return ungroup([item]).map(({ exercise, type: _type, listTrackingId: _id, stats, ...rest }) => ({
      ...rest,
      ...(stats && { stats: stats.slice(0, sets || exercise.sets || undefined) }),
      def: { ...exercise, ...place },
    }));
  });
}

interface NewWorkout {
  userID: number;
  name: string;
  type: WorkoutType | null;
  instructions?: string | null | undefined;
  createdBy: { id: number; firstName?: string; lastName?: string };
}
const NOT_TRACKED = {
  effortInterval: false,
  restInterval: false,
  minHeartRate: false,
  maxHeartRate: false,
  avgHeartRate: false,
  zone: false,
};
export const workoutTemplate = ({ instructions, ...workout }: NewWorkout) => ({
  id: 0,
  ...workout,
  instructions: instructions ?? '',
  exercises: [] as DailyExercise[],
  trackingStats: { def: NOT_TRACKED },
  tags: [],
});
/** For one day, outside any phase. */
export const freeStyleTemplate = ({ date, ...workout }: NewWorkout & { date: string }) => ({
  ...workoutTemplate(workout),
  date,
  style: 'freeStyle' as const,
  workoutID: 0,
  status: 'scheduled' as const,
});
