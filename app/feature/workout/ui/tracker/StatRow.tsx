import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ExerciseStat } from '@/api/workoutRecord';
import { Label } from '@/ui/components/Label';
import { valuesToString } from '@/ui/format/numbers';
import { colors } from '@/ui/theme/colors';
import type { Figures } from '../../editing';
import { statShortTextBuilders } from '../../exerciseTexts';
import { roundWord, type Placed } from '../../groups';
import { CardioRows } from './CardioRows';
import { Field, TimeFields } from './fields';
import { useTrackerForm } from './form';
import { PastStat } from './PastStat';

interface Props extends Placed {
  setID: number;
  /** Its title says which set it is; in a group the round does. */
  isTitled?: boolean;
  /** What was entered so far. */
  stat: ExerciseStat | undefined;
  /** Of this set, the last time. */
  past: ExerciseStat | undefined;
  /** The last results could not be loaded. */
  isPastFailed: boolean;
  /** The hints point at its last result. */
  isHinted: boolean;
  /** Of its first field among all of the form. */
  place: number;
}

/** Where the fields of a set begin, from the left. */
export const FIELDS_AT = 80;

const toText = (figure: ExerciseStat['reps']) => (Number(figure) ? String(figure) : '');

/** What is typed in for one set or round, with what was done the last time beside it. */
export const StatRow = memo(function StatRow(props: Props) {
  const { dailyExerciseID, def, setID, isTitled = false, stat, past, isPastFailed, isHinted, place } = props;
  const { type, units, write } = useTrackerForm();
  const [isActive, setActive] = useState(false);
  const { recordType } = def;
  if (recordType === 'general' || recordType === 'rest') return null;
  const title = `${roundWord(type, def.supersetType)} ${setID}`;
  const owner = `${def.name}, ${title.toLowerCase()}`;
  const change = (changed: Figures) => write({ dailyExerciseID, def }, setID, changed);
  if (recordType === 'cardio')
    return (
      <View>
        {isTitled && <Label style={styles.cardioTitle}>{title}</Label>}
        <CardioRows
          exerciseID={def.id}
          owner={owner}
          stat={stat}
          past={past}
          isPastFailed={isPastFailed}
          isHinted={isHinted}
          place={place}
          onChange={change}
        />
      </View>
    );
  const text = past
    ? statShortTextBuilders[recordType](
        valuesToString({ ...past } as Record<string, number | string | null>, '-'),
        units,
      ).trim()
    : '';
  return (
    <View onFocus={() => setActive(true)} onBlur={() => setActive(false)} style={styles.row}>
      <Label fontWeight={isActive ? 'bold' : 'regular'} style={[styles.title, isActive && styles.activeTitle]}>
        {isTitled ? title : ''}
      </Label>
      {(recordType === 'endurance' || recordType === 'strength') && (
        <Field
          label={`${owner}, reps`}
          unit="reps"
          value={toText(stat?.reps)}
          place={place}
          onChange={(reps) => change({ reps })}
        />
      )}
      {recordType === 'timedStrength' && (
        <Field
          label={`${owner}, seconds`}
          unit="s"
          value={toText(stat?.time)}
          place={place}
          onChange={(time) => change({ time })}
        />
      )}
      {(recordType === 'strength' || recordType === 'timedStrength') && (
        <>
          <Label style={styles.times}>x</Label>
          <Field
            label={`${owner}, weight`}
            unit={units.unitWeight}
            isWide
            value={toText(stat?.weight)}
            place={place + 3}
            onChange={(weight) => change({ weight })}
          />
        </>
      )}
      {(recordType === 'timedFasterBetter' || recordType === 'timedLongerBetter') && (
        <TimeFields owner={owner} seconds={stat?.time} place={place} onChange={(time) => change({ time })} />
      )}
      <PastStat text={text} exerciseID={def.id} isHinted={isHinted} isFailed={isPastFailed} />
    </View>
  );
});

const styles = StyleSheet.create({
  row: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16 },
  title: { width: 56, fontSize: 14, color: colors.gray3 },
  activeTitle: { color: colors.dark },
  cardioTitle: { paddingHorizontal: 16, paddingTop: 8, fontSize: 14, color: colors.gray3 },
  times: { fontSize: 14, color: colors.gray3 },
});
