import type { ExerciseDef, WorkoutType } from '@/api/workoutRecord';
import { targetText } from '@/feature/workout/exerciseTexts';
import { count, groupColor } from '@/feature/workout/groups';
import { formatIntervalTimeShort } from '@/ui/format/seconds';
import { isSet, type BuilderGroup, type BuilderItem, type BuilderRow } from './model';

// What the list of a workout shows.

export type SlotType = 'sets' | 'rounds' | 'intervalTime' | 'restTime' | 'target' | 'cardioTarget';
/** A value of a row that a touch changes. */
export interface BuilderRowSlot {
  text: string;
  type: SlotType;
  hidden: boolean;
  /** Shown, but not to be changed here. */
  disabled: boolean;
}

interface ShownRow {
  key: string;
  selected: boolean;
  duration: BuilderRowSlot;
}
export interface ExerciseListRow extends ShownRow {
  item: BuilderRow;
  target: BuilderRowSlot;
  rest: BuilderRowSlot;
}
export interface GroupListRow extends ShownRow {
  item: BuilderGroup;
  /** Tells it from the groups next to it. */
  dividerColor: string;
  exercises: ExerciseListRow[];
}
export type BuilderListRow = ExerciseListRow | GroupListRow;
export const isGroupRow = (row: BuilderListRow): row is GroupListRow => isSet(row.item);

const slot = (type: SlotType, text: string, { hidden = false, disabled = false } = {}): BuilderRowSlot => ({
  type,
  text,
  hidden,
  disabled,
});

function toSlots(def: ExerciseDef, type: WorkoutType | null, isInGroup: boolean, userAge?: number | null) {
  const { recordType, sets, intervalTime, restTime } = def;
  const [isRegular, isCircuit, isInterval] = (['workoutRegular', 'workoutCircuit', 'workoutInterval'] as const).map(
    (one) => one === type,
  );
  const isRest = recordType === 'rest';
  const isGeneral = recordType === 'general';
  /** Then the workout tells its rounds. */
  const hasRounds = Boolean(isCircuit) && !isRest;
  return {
    duration: slot(
      isRegular && !isRest ? 'sets' : 'intervalTime',
      isRest || isInterval ? formatIntervalTimeShort(intervalTime) : count(sets, 'set'),
      {
        hidden: (isRegular && isInGroup && !isRest) || hasRounds || (isGeneral && !isInterval),
        disabled: hasRounds,
      },
    ),
    target: slot(
      recordType === 'cardio' ? 'cardioTarget' : 'target',
      (type && targetText(type, def, userAge)) || 'Set Target',
      { hidden: isRest },
    ),
    rest: slot('restTime', formatIntervalTimeShort(restTime), { hidden: isGeneral || isRest || !isRegular }),
  };
}

export function toListRows(
  items: readonly BuilderItem[],
  selected: readonly string[],
  type: WorkoutType | null,
  userAge?: number | null,
): BuilderListRow[] {
  let groups = 0;
  const toRow = (item: BuilderRow, isInGroup: boolean): ExerciseListRow => ({
    key: item.listTrackingId,
    item,
    selected: !isInGroup && selected.includes(item.listTrackingId),
    ...toSlots(item.exercise, type, isInGroup, userAge),
  });
  return items.map((item) => {
    if (!isSet(item)) return toRow(item, false);
    groups += 1;
    const isCircuit = item.supersetType === 'circuit';
    return {
      key: item.listTrackingId,
      item,
      selected: selected.includes(item.listTrackingId),
      dividerColor: groupColor(groups),
      duration: slot(isCircuit ? 'rounds' : 'sets', count(item.sets, isCircuit ? 'round' : 'set')),
      exercises: item.exercises.map((row) => toRow(row, true)),
    };
  });
}
