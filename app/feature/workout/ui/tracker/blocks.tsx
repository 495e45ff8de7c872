import { Fragment, memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { DailyExercise } from '@/api/workoutRecord';
import { skipUnseen } from '@/platform/unseen';
import { Label } from '@/ui/components/Label';
import { LinkButton } from '@/ui/components/LinkButton';
import { ListDivider } from '@/ui/components/list/ListParts';
import { colors } from '@/ui/theme/colors';
import type { PastStatEntry } from '../../actions';
import { HEAD, type ExerciseGroup } from '../../composition';
import { exerciseId, groupColor, roundWord, superSetTitle } from '../../groups';
import { ExerciseHead } from './ExerciseHead';
import { useTrackerForm } from './form';
import { RestRow } from './RestRow';
import { FIELDS_AT, StatRow } from './StatRow';

/** Of a head or a row of fields, about. */
const ROW_HEIGHT = 54;
/** A row of fields has ten places, as they follow each other on the page. */
const placeOf = (block: number, row: number) => 10 * (block * 1000 + row);

interface SetProps {
  exercise: DailyExercise;
  setID: number;
  isTitled?: boolean;
  past: PastStatEntry | undefined;
  isHinted: boolean;
  place: number;
}
/** What is entered for a set or round, and the rest that follows it. */
function SetRows({ exercise, setID, isTitled = false, past, isHinted, place }: SetProps) {
  const { type } = useTrackerForm();
  const { dailyExerciseID, def, stats } = exercise;
  const rest = type === 'workoutRegular' && def.recordType !== 'general' ? (def.restTime ?? 0) : 0;
  const word = roundWord(type, def.supersetType).toLowerCase();
  return (
    <>
      <StatRow
        // Another exercise or round in the same place begins with its own figures, also the same one done again.
        key={`${def.id} ${exerciseId(exercise)} ${setID}`}
        dailyExerciseID={dailyExerciseID}
        def={def}
        setID={setID}
        isTitled={isTitled}
        stat={stats?.[setID - 1]}
        past={past?.stats?.[setID - 1]}
        isPastFailed={setID === 1 && past?.failed === true}
        isHinted={isHinted && setID === 1}
        place={place}
      />
      {rest > 0 && <RestRow id={`${place}`} seconds={rest} after={`${def.name}, ${word} ${setID}`} />}
    </>
  );
}

interface ExerciseProps {
  /** Of the block in the form. */
  index: number;
  exercise: DailyExercise;
  past: PastStatEntry | undefined;
  /** The hints point at it. */
  isHinted: boolean;
}
/** An exercise with its sets, or a rest. */
export const ExerciseBlock = memo(function ExerciseBlock({ index, exercise, past, isHinted }: ExerciseProps) {
  const { type, addSet, measureBlock } = useTrackerForm();
  const { dailyExerciseID, def } = exercise;
  const isInterval = type === 'workoutInterval';
  const count = isInterval ? 1 : (def.sets ?? 0);
  return (
    <View
      onLayout={({ nativeEvent }) => measureBlock(index, nativeEvent.layout.height)}
      style={[styles.block, styles.begin, styles.end, skipUnseen((count + 2) * ROW_HEIGHT)]}
    >
      {def.recordType === 'rest' ? (
        <RestRow id={`${placeOf(index, 0)}`} seconds={def.intervalTime ?? 0} />
      ) : (
        <ExerciseHead dailyExerciseID={dailyExerciseID} def={def} isHinted={isHinted} />
      )}
      {def.recordType !== 'rest' && def.recordType !== 'general' && (
        <>
          {Array.from({ length: count }, (_, i) => (
            <Fragment key={i}>
              {i > 0 && <ListDivider offset={FIELDS_AT} />}
              <SetRows
                exercise={exercise}
                setID={i + 1}
                isTitled
                past={past}
                isHinted={isHinted}
                place={placeOf(index, i)}
              />
            </Fragment>
          ))}
          {!isInterval && (
            <View style={styles.add}>
              <LinkButton text="+ ADD NEW SET" onPress={() => addSet(exercise, count + 1)} />
            </View>
          )}
        </>
      )}
    </View>
  );
});

interface RoundProps {
  index: number;
  group: ExerciseGroup;
  round: number;
  pastOf: (exercise: DailyExercise) => PastStatEntry | undefined;
  isHinted: (exercise: DailyExercise) => boolean;
}
/** The title of a group, or all its exercises for one of its rounds. */
export function RoundBlock({ index, group, round, pastOf, isHinted }: RoundProps) {
  const { type, addRound, measureBlock } = useTrackerForm();
  const { superSetID, sets, exercises } = group;
  const first = exercises[0]?.def;
  if (!first) return null;
  const word = roundWord(type, first.supersetType);
  const color = groupColor(superSetID);
  const isLast = round === sets;
  return (
    <View
      onLayout={({ nativeEvent }) => measureBlock(index, nativeEvent.layout.height)}
      style={[
        styles.block,
        styles.group,
        { borderLeftColor: color },
        round === HEAD && styles.begin,
        isLast && styles.end,
        skipUnseen((round === HEAD ? 1 : 2 * exercises.length) * ROW_HEIGHT),
      ]}
    >
      {round === HEAD ? (
        <Label role="heading" fontWeight="bold" style={[styles.groupTitle, { color }]}>
          {superSetTitle(type, { ...first, sets }, sets)}
        </Label>
      ) : (
        <>
          <Label fontWeight="bold" style={styles.round}>{`${word} ${round}`}</Label>
          {exercises.map((exercise, i) =>
            exercise.def.recordType === 'rest' ? (
              <RestRow key={i} id={`${placeOf(index, i)}`} seconds={exercise.def.intervalTime ?? 0} />
            ) : (
              <Fragment key={i}>
                <ExerciseHead
                  dailyExerciseID={exercise.dailyExerciseID}
                  def={exercise.def}
                  isInGroup
                  isHinted={round === 1 && isHinted(exercise)}
                />
                <SetRows
                  exercise={exercise}
                  setID={round}
                  past={pastOf(exercise)}
                  isHinted={isHinted(exercise)}
                  place={placeOf(index, i)}
                />
              </Fragment>
            ),
          )}
        </>
      )}
      {isLast && type !== 'workoutInterval' && (
        <View style={styles.add}>
          <LinkButton text={`+ ADD NEW ${word.toUpperCase()}`} onPress={() => addRound(superSetID, sets + 1)} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { borderBottomColor: colors.gray6 },
  begin: { paddingTop: 8 },
  end: { paddingBottom: 8, borderBottomWidth: 1 },
  group: { borderLeftWidth: 4 },
  groupTitle: { paddingHorizontal: 16, paddingVertical: 8, fontSize: 14 },
  round: { paddingHorizontal: 16, paddingTop: 12, fontSize: 14, color: colors.dark },
  add: { alignItems: 'flex-start', paddingVertical: 8, paddingLeft: FIELDS_AT },
});
