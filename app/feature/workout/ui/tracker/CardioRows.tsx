import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ExerciseStat } from '@/api/workoutRecord';
import {
  buildStatItems,
  cardioDistanceStat,
  convertDistance,
  formatUnitsByExercise,
  getLevelName,
} from '@/feature/cardio/stats';
import { Label } from '@/ui/components/Label';
import { colors } from '@/ui/theme/colors';
import type { Figures } from '../../editing';
import { Field, TimeFields } from './fields';
import { useTrackerForm } from './form';
import { PastStat } from './PastStat';

interface Props {
  exerciseID: number;
  /** "Rowing, set 2" */
  owner: string;
  stat: ExerciseStat | undefined;
  past: ExerciseStat | undefined;
  isPastFailed: boolean;
  /** The hints point at how long it took the last time. */
  isHinted: boolean;
  place: number;
  onChange: (changed: Figures) => void;
}

const FIGURES = ['time', 'distance', 'speed', 'level', 'calories'] as const;
const toNumbers = (past: ExerciseStat) =>
  Object.fromEntries(FIGURES.map((name) => [name, Number(past[name]) || null])) as Record<
    (typeof FIGURES)[number],
    number | null
  >;

/** A set of a cardio exercise: five figures, each on a line of its own. */
export function CardioRows({ exerciseID, owner, stat, past, isPastFailed, isHinted, place, onChange }: Props) {
  const { units } = useTrackerForm();
  const { unitDistance } = formatUnitsByExercise(units, exerciseID);
  const items = past ? buildStatItems({ exerciseID, ...toNumbers(past) }, units, true) : [];
  const line = (title: string, text: string | undefined, fields: ReactNode, isFirst = false) => (
    <View key={title} style={styles.row}>
      <Label style={styles.title}>{title}</Label>
      {fields}
      <PastStat
        text={text ?? ''}
        exerciseID={exerciseID}
        isFailed={isFirst && isPastFailed}
        isHinted={isFirst && isHinted}
      />
    </View>
  );
  const pastOf = (name: (typeof FIGURES)[number]) =>
    items.find((item) => item.type === name && (name !== 'speed' || item.name === 'MaxSpeed'))?.value;
  const plain = (title: string, name: 'speed' | 'level' | 'calories', index: number, unit?: string) =>
    line(
      title,
      pastOf(name),
      <Field
        label={`${owner}, ${title.toLowerCase()}`}
        unit={unit}
        value={Number(stat?.[name]) ? String(stat?.[name]) : ''}
        place={place + index}
        onChange={(text) => onChange({ [name]: text })}
      />,
    );
  return (
    <View style={styles.lines}>
      {line(
        'Time',
        pastOf('time'),
        <TimeFields
          owner={owner}
          hasHours
          seconds={stat?.time}
          place={place}
          onChange={(time) => onChange({ time })}
        />,
        true,
      )}
      {line(
        'Distance',
        pastOf('distance'),
        <Field
          label={`${owner}, distance`}
          unit={unitDistance}
          value={cardioDistanceStat(stat?.distance, units, exerciseID)}
          place={place + 3}
          onChange={(text) => onChange({ distance: convertDistance(text, units, exerciseID) })}
        />,
      )}
      {plain('Max speed', 'speed', 4, `${units.unitDistance}/h`)}
      {plain(getLevelName(exerciseID), 'level', 5)}
      {plain('Calories', 'calories', 6)}
    </View>
  );
}

const styles = StyleSheet.create({
  lines: { paddingVertical: 4 },
  row: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16 },
  title: { width: 80, fontSize: 14, color: colors.dark },
});
