import { useContext, useState } from 'react';
import { Keyboard, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { DailyExercise, ExerciseStat } from '@/api/workoutRecord';
import type { UserUnits } from '@/core/units';
import {
  buildStatItems,
  cardioDistanceStat,
  convertDistance,
  convertTimeForRequest,
  formatUnitsByExercise,
  getLevelName,
} from '@/feature/cardio/stats';
import { Label } from '@/ui/components/Label';
import { MeasureView, type MeasuredLayout } from '@/ui/components/measure';
import { TextField } from '@/ui/components/texts';
import { Touchable } from '@/ui/components/Touchable';
import { getHours, getMinutes, getMinutesRemain, getSeconds } from '@/ui/format/dateHelper';
import { valuesToString } from '@/ui/format/numbers';
import { colors } from '@/ui/theme/colors';
import type { Figures } from '../../editing';
import { statShortTextBuilders } from '../../exerciseTexts';
import { FocusChain } from './focusChain';

type Units = Pick<UserUnits, 'unitWeight' | 'unitDistance'>;

interface Props {
  exercise: DailyExercise;
  setID: number;
  /** "Set 2"; in a group the round says it. */
  title?: string | undefined;
  /** Of this set, the last time. */
  past: ExerciseStat | undefined;
  units: Units;
  /** Among all rows of the form. */
  place: number;
  onChange: (changed: Figures) => void;
  onOpenDetails: () => void;
  /** Hears where the last result stands. */
  onMeasurePast?: ((layout: MeasuredLayout) => void) | undefined;
  /** The last results could not be loaded. */
  onRetryPast?: (() => void) | undefined;
}

interface FieldProps {
  label: string;
  unit?: string | undefined;
  value: string;
  place: number;
  isWide?: boolean;
  onChange: (text: string) => void;
}
/** Up to this width units stand inside their fields. */
const NARROW = 375;
/** Where the fields of a set begin, from the left. */
export const FIELDS_AT = 80;
const NUMBER = /^\d*[.,]?\d*$/;

function Field({ label, unit, value, place, isWide = false, onChange }: FieldProps) {
  const chain = useContext(FocusChain);
  const [text, setText] = useState(value);
  const [isActive, setActive] = useState(false);
  const isNarrow = useWindowDimensions().width <= NARROW;
  return (
    <View style={styles.field}>
      <TextField
        ref={chain.join(place)}
        accessibilityLabel={label}
        placeholder={isNarrow ? unit : undefined}
        placeholderTextColor={colors.gray3}
        keyboardType="decimal-pad"
        returnKeyType="next"
        submitBehavior="submit"
        selectTextOnFocus
        hitSlop={6}
        onFocus={() => setActive(true)}
        onBlur={() => setActive(false)}
        onSubmitEditing={() => chain.next(place)}
        value={text}
        onChangeText={(next) => {
          if (!NUMBER.test(next)) return;
          const typed = next.replace(',', '.');
          setText(typed);
          onChange(typed);
        }}
        style={[styles.input, isWide && styles.wide, isActive && styles.active]}
      />
      {unit !== undefined && !isNarrow && <Label style={styles.unit}>{unit}</Label>}
    </View>
  );
}

const toText = (figure: ExerciseStat['reps']) => (Number(figure) ? String(figure) : '');
const orEmpty = (part: string) => (part === '0' ? '' : part);

/** Parts of a time, which are stored as one number of seconds. */
function TimeFields({
  seconds,
  hasHours,
  place,
  onChange,
}: {
  seconds: ExerciseStat['time'];
  hasHours: boolean;
  place: number;
  onChange: (time: string) => void;
}) {
  const [parts, setParts] = useState(() => ({
    hours: hasHours ? orEmpty(getHours(seconds)) : '',
    minutes: orEmpty(hasHours ? getMinutesRemain(seconds) : getMinutes(seconds)),
    seconds: orEmpty(getSeconds(seconds)),
  }));
  const change = (changed: Partial<typeof parts>) => {
    const next = { ...parts, ...changed };
    setParts(next);
    onChange(convertTimeForRequest(next.hours, next.minutes, next.seconds));
  };
  return (
    <>
      {hasHours && (
        <Field label="Hours" unit="h" value={parts.hours} place={place} onChange={(hours) => change({ hours })} />
      )}
      <Field
        label="Minutes"
        unit="m"
        value={parts.minutes}
        place={place + 1}
        onChange={(minutes) => change({ minutes })}
      />
      <Field
        label="Seconds"
        unit="s"
        value={parts.seconds}
        place={place + 2}
        onChange={(rest) => change({ seconds: rest })}
      />
    </>
  );
}

interface PastProps {
  text: string;
  onPress: () => void;
  onMeasure?: Props['onMeasurePast'];
  onRetry?: Props['onRetryPast'];
}
function PastStat({ text, onPress, onMeasure, onRetry }: PastProps) {
  if (onRetry)
    return (
      <View style={styles.past}>
        <Touchable accessibilityLabel="Load the last results again" hitSlop={12} onPress={onRetry}>
          <Label style={styles.pastText}>Retry</Label>
        </Touchable>
      </View>
    );
  if (text === '') return null;
  const link = (
    <Touchable
      accessibilityLabel={`Last time: ${text}`}
      hitSlop={12}
      onPress={() => {
        Keyboard.dismiss();
        onPress();
      }}
    >
      <Label style={styles.pastText}>{text}</Label>
    </Touchable>
  );
  return <View style={styles.past}>{onMeasure ? <MeasureView onMeasure={onMeasure}>{link}</MeasureView> : link}</View>;
}

function CardioRows({
  exercise,
  stat,
  past,
  units,
  place,
  onChange,
  onOpenDetails,
  onRetryPast,
}: Omit<Props, 'title'> & { stat: ExerciseStat | undefined }) {
  const exerciseID = exercise.def.id;
  const { unitDistance } = formatUnitsByExercise(units, exerciseID);
  const figures = past && {
    exerciseID,
    ...(Object.fromEntries(
      (['time', 'distance', 'speed', 'level', 'calories'] as const).map((name) => [name, Number(past[name]) || null]),
    ) as Record<'time' | 'distance' | 'speed' | 'level' | 'calories', number | null>),
  };
  const items = figures ? buildStatItems(figures, units, true) : [];
  const pastOf = (type: string, name?: string) =>
    items.find((item) => item.type === type && (name === undefined || item.name === name))?.value ?? '';
  const line = (title: string, text: string, fields: React.ReactNode, onRetry?: Props['onRetryPast']) => (
    <View key={title} style={styles.row}>
      <Label style={styles.lineTitle}>{title}</Label>
      {fields}
      <PastStat text={text} onPress={onOpenDetails} onRetry={onRetry} />
    </View>
  );
  const levelName = getLevelName(exerciseID);
  return (
    <View style={styles.lines}>
      {line(
        'Time',
        pastOf('time'),
        <TimeFields hasHours seconds={stat?.time} place={place} onChange={(time) => onChange({ time })} />,
        onRetryPast,
      )}
      {line(
        'Distance',
        pastOf('distance'),
        <Field
          label="Distance"
          unit={unitDistance}
          value={cardioDistanceStat(stat?.distance, units, exerciseID)}
          place={place + 3}
          onChange={(text) => onChange({ distance: convertDistance(text, units, exerciseID) })}
        />,
      )}
      {line(
        'Max speed',
        pastOf('speed', 'MaxSpeed'),
        <Field
          label="Max speed"
          unit={`${units.unitDistance}/h`}
          value={toText(stat?.speed)}
          place={place + 4}
          onChange={(speed) => onChange({ speed })}
        />,
      )}
      {line(
        levelName,
        pastOf('level'),
        <Field
          label={levelName}
          value={toText(stat?.level)}
          place={place + 5}
          onChange={(level) => onChange({ level })}
        />,
      )}
      {line(
        'Calories',
        pastOf('calories'),
        <Field
          label="Calories"
          value={toText(stat?.calories)}
          place={place + 6}
          onChange={(calories) => onChange({ calories })}
        />,
      )}
    </View>
  );
}

/** What is typed in for one set or round, with what was done the last time beside it. */
export function StatRow(props: Props) {
  const { exercise, setID, title, past, units, place, onChange, onOpenDetails, onMeasurePast, onRetryPast } = props;
  const { recordType } = exercise.def;
  const [isActive, setActive] = useState(false);
  const stat = exercise.stats?.[setID - 1];
  if (recordType === 'general' || recordType === 'rest') return null;
  if (recordType === 'cardio')
    return (
      <View>
        {title !== undefined && <Label style={styles.cardioTitle}>{title}</Label>}
        <CardioRows {...props} stat={stat} />
      </View>
    );
  const text = past
    ? statShortTextBuilders[recordType](
        valuesToString({ ...past } as Record<string, number | string | null>, '-'),
        units,
      )
    : '';
  const weight = (
    <>
      <Label style={styles.unit}>x</Label>
      <Field
        label="Weight"
        unit={units.unitWeight}
        isWide
        value={toText(stat?.weight)}
        place={place + 3}
        onChange={(typed) => onChange({ weight: typed })}
      />
    </>
  );
  return (
    <View onFocus={() => setActive(true)} onBlur={() => setActive(false)} style={styles.row}>
      <Label fontWeight={isActive ? 'bold' : 'regular'} style={[styles.title, isActive && styles.activeTitle]}>
        {title ?? ''}
      </Label>
      {(recordType === 'endurance' || recordType === 'strength') && (
        <Field
          label="Reps"
          unit="reps"
          value={toText(stat?.reps)}
          place={place}
          onChange={(reps) => onChange({ reps })}
        />
      )}
      {recordType === 'timedStrength' && (
        <Field
          label="Seconds"
          unit="s"
          value={toText(stat?.time)}
          place={place}
          onChange={(time) => onChange({ time })}
        />
      )}
      {(recordType === 'strength' || recordType === 'timedStrength') && weight}
      {(recordType === 'timedFasterBetter' || recordType === 'timedLongerBetter') && (
        <TimeFields hasHours={false} seconds={stat?.time} place={place} onChange={(time) => onChange({ time })} />
      )}
      <PastStat text={text} onPress={onOpenDetails} onMeasure={onMeasurePast} onRetry={onRetryPast} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16 },
  lines: { paddingVertical: 4 },
  title: { width: 56, fontSize: 14, color: colors.gray3 },
  activeTitle: { color: colors.dark },
  cardioTitle: { paddingHorizontal: 16, paddingTop: 8, fontSize: 14, color: colors.gray3 },
  lineTitle: { width: 80, fontSize: 14, color: colors.dark },
  field: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  input: {
    width: 52,
    height: 36,
    padding: 0,
    borderWidth: 2,
    borderRadius: 8,
    borderColor: colors.settingsBackground,
    backgroundColor: colors.settingsBackground,
    fontSize: 17,
    textAlign: 'center',
    color: colors.dark,
  },
  wide: { width: 68 },
  active: { borderColor: colors.lightBlue, backgroundColor: colors.white, outlineWidth: 0 },
  unit: { fontSize: 14, color: colors.gray3 },
  past: { flex: 1, alignItems: 'flex-end' },
  pastText: { fontSize: 14, textAlign: 'right', color: colors.lightBlue },
});
