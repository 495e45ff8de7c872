import { Image, StyleSheet, View } from 'react-native';
import type { DailyExercise, SupersetType, WorkoutType } from '@/api/workoutRecord';
import { toCardioStats } from '@/feature/cardio/stats';
import { CardioStatsList, SetStatsList } from '@/feature/exercises/ui/SetStatsList';
import { ExerciseImage } from '@/feature/exercises/ui/ExerciseImage';
import { Label } from '@/ui/components/Label';
import { ListDivider } from '@/ui/components/list/ListParts';
import { Touchable } from '@/ui/components/Touchable';
import { colors } from '@/ui/theme/colors';
import { formatIntervalTimeShort } from '@/ui/format/seconds';
import { createRest } from '../../editing';
import { statTextBuilders, targetWithDurationText } from '../../exerciseTexts';
import { roundWord } from '../../groups';
import { previewImages } from './images';

const FIGURES = ['reps', 'weight', 'distance', 'time', 'calories', 'level', 'speed'] as const;

function ExerciseStats({ row: { def, stats }, type }: { row: DailyExercise; type: WorkoutType }) {
  if (!stats || def.recordType === 'rest') return null;
  const { recordType, supersetType } = def;
  if (recordType !== 'cardio')
    return (
      <SetStatsList
        availableOnly
        sets={stats}
        buildText={statTextBuilders[recordType]}
        type={type}
        supersetType={supersetType}
      />
    );
  const done = stats.filter((stat) => FIGURES.some((figure) => Number(stat[figure])));
  return done.map((stat) => (
    <View key={stat.setID}>
      {done.length > 1 && <Label>{`${roundWord(type, supersetType)} ${stat.setID}`}</Label>}
      <CardioStatsList stats={toCardioStats(stat, def.id)} />
    </View>
  ));
}
interface Props {
  row: DailyExercise;
  type: WorkoutType;
  /** Of the group that it stands in. */
  group?: SupersetType | undefined;
  userAge: number | null;
  onOpenDetails: (id: number) => void;
}

/** One exercise or rest of a workout, with what the trainer wants and what was done. */
export function PreviewExerciseRow(props: Props) {
  const { row, type, group, userAge, onOpenDetails } = props;
  const { def } = row;
  const isInGroup = group !== undefined;
  const isRest = def.recordType === 'rest';
  const isInterval = type === 'workoutInterval';
  const time = formatIntervalTimeShort(def.intervalTime);
  const target = targetWithDurationText(type, def, isInGroup, userAge);
  const rest = type === 'workoutRegular' && !isRest && def.recordType !== 'general' ? (def.restTime ?? 0) : 0;
  return (
    <>
      <Touchable disabled={isRest} onPress={() => onOpenDetails(def.id)} style={styles.row}>
        <ExerciseImage def={def} />
        <View style={styles.texts}>
          <Label style={styles.name}>{isRest && !isInterval ? `Rest for ${time}` : def.name}</Label>
          {target !== '' && <Label style={styles.target}>{target}</Label>}
          {rest > 0 && !isInGroup && (
            <View style={styles.rest}>
              <Image source={previewImages.inlineRest} style={styles.restIcon} />
              <Label style={styles.target}>{`${formatIntervalTimeShort(rest)} rest between sets`}</Label>
            </View>
          )}
          <ExerciseStats row={row} type={type} />
        </View>
        {isInterval && <Label style={styles.time}>{time}</Label>}
      </Touchable>
      {rest > 0 && isInGroup && (
        <>
          <ListDivider offset={16} />
          <PreviewExerciseRow {...props} row={{ def: createRest(rest) }} />
        </>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: 12,
    paddingVertical: 12,
    paddingHorizontal: 16,
  },
  texts: { flex: 1, gap: 2, alignSelf: 'center' },
  name: { fontSize: 16, lineHeight: 22, color: colors.dark },
  target: { fontSize: 14, lineHeight: 20, color: colors.gray3 },
  rest: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  restIcon: { width: 16, height: 16 },
  time: { alignSelf: 'center', fontSize: 16, color: colors.dark },
});
