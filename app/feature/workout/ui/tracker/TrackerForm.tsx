import { Fragment, useEffect, useRef, useState } from 'react';
import { Image, Keyboard, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import type { DailyExercise, DailyWorkout } from '@/api/workoutRecord';
import { unitsShort } from '@/base/settings/units';
import { PrimaryButton } from '@/ui/components/Button';
import { IconButton } from '@/ui/components/IconButton';
import { LiveWorkoutStatus } from '@/feature/messenger/ui/LiveWorkoutStatus';
import { Label } from '@/ui/components/Label';
import { LinkButton } from '@/ui/components/LinkButton';
import { ListDivider } from '@/ui/components/list/ListParts';
import { MeasureView } from '@/ui/components/measure';
import { ScrollView } from '@/ui/components/scrolling';
import { Touchable } from '@/ui/components/Touchable';
import { Icon } from '@/platform/icon';
import { imageTable } from '@/ui/media/imageTable';
import { useAppSelector } from '@/ui/store';
import { trackerStrings as texts } from '@/ui/texts/tracking';
import { colors } from '@/ui/theme/colors';
import { formatIntervalTimeShort } from '@/ui/format/seconds';
import { ExerciseImage } from '@/feature/exercises/ui/ExerciseImage';
import {
  addNewSetAction,
  addNewSuperSetAction,
  assignFormData,
  retryPastStats,
  type PastStatEntry,
} from '../../actions';
import { groupExercises, isSuperSet } from '../../composition';
import { createRest, writeStat, type Figures } from '../../editing';
import { targetWithDurationText } from '../../exerciseTexts';
import { exerciseId, groupColor, roundWord, superSetTitle } from '../../groups';
import { WorkoutDuration, WorkoutInstructions } from '../preview/blocks';
import { previewImages } from '../preview/images';
import { createFocusChain, FocusChain } from './focusChain';
import { FIELDS_AT, StatRow } from './StatRow';
import { useTrackerGuides } from './useTrackerGuides';

const images = imageTable({
  insert: require('../images/tracker/addExercise.png'),
  options: require('../images/tracker/ic_options.png'),
  start: require('../images/tracker/icTimer.png'),
  stop: require('../images/tracker/icStopWatch.png'),
});

/** A row of fields has ten places, as they follow each other on the page. */
const placeOf = (entry: number, round: number, member = 0) => 10 * (entry * 10_000 + round * 100 + member);

interface Props {
  /** The copy that is being tracked. */
  workout: DailyWorkout;
  pastStats: readonly PastStatEntry[] | undefined;
  userAge: number | null;
  /** Every exercise in its order, or only what there is to note. */
  isStrict: boolean;
  isTimerOn: boolean;
  onTimer: (seconds: number) => void;
  onInsert: () => void;
  onMore: (exercise: DailyExercise) => void;
  onOpenDetails: (exerciseID: number) => void;
  onSave: () => void;
}

/** Where the results of a workout are typed in, set by set. Each key stroke reaches the tracked copy. */
export function TrackerForm(props: Props) {
  const { workout, pastStats, userAge, isStrict, isTimerOn, onTimer, onInsert, onMore, onOpenDetails, onSave } = props;
  const { id, type, exercises, instructions, messageID } = workout;
  const dispatch = useDispatch();
  const units = useAppSelector(unitsShort);
  const [chain] = useState(createFocusChain);
  /** The rest whose timer runs. */
  const [timedRow, setTimedRow] = useState<string | null>(null);
  if (timedRow !== null && !isTimerOn) setTimedRow(null);
  // Several fields can report before the next drawing.
  const latest = useRef(exercises);
  useEffect(() => {
    latest.current = exercises;
  });
  const isInterval = type === 'workoutInterval';
  const { measureOptions, measurePast } = useTrackerGuides(!isInterval);
  const first = exercises.find(({ def }) => def.recordType !== 'rest' && def.recordType !== 'general');
  const isFirst = (exercise: DailyExercise) => exercise.def.id === first?.def.id;
  const write = (exercise: DailyExercise, setID: number, changed: Figures) => {
    latest.current = writeStat(latest.current, exercise, setID, changed);
    dispatch(assignFormData({ id, exercises: latest.current }));
  };
  const pastOf = ({ def }: DailyExercise) => pastStats?.find(({ exerciseID }) => exerciseID === def.id);

  const rest = (key: string, seconds: number, isBetweenSets = false) => {
    const isOwn = timedRow === key;
    return (
      <View style={[styles.name, isBetweenSets && styles.pause, isOwn && styles.running]}>
        {isBetweenSets ? (
          <View style={styles.pauseIcon}>
            <Icon
              source={previewImages.inlineRest}
              color={isOwn ? colors.dark : colors.gray3}
              style={styles.timerIcon}
            />
          </View>
        ) : (
          <ExerciseImage def={createRest(seconds)} />
        )}
        <Label style={[styles.exercise, styles.texts, isBetweenSets && !isOwn && styles.target]}>
          {isInterval ? 'Rest' : `Rest for ${formatIntervalTimeShort(seconds)}`}
        </Label>
        {isInterval && <Label style={styles.exercise}>{formatIntervalTimeShort(seconds)}</Label>}
        {!isInterval && (!isTimerOn || isOwn) && (
          <Touchable
            onPress={() => {
              Keyboard.dismiss();
              setTimedRow(key);
              onTimer(seconds);
            }}
            style={styles.timer}
          >
            <View style={[styles.timerButton, isOwn && styles.stop]}>
              <Icon
                source={isOwn ? images.stop : images.start}
                color={isOwn ? colors.white : colors.lightBlue}
                style={styles.timerIcon}
              />
              <Label style={[styles.timerText, isOwn && styles.stopText]}>{isOwn ? 'Stop' : 'Start'}</Label>
            </View>
          </Touchable>
        )}
      </View>
    );
  };
  const name = (exercise: DailyExercise, isInGroup: boolean, round = 1) => {
    const { def } = exercise;
    const target = targetWithDurationText(type, def, isInGroup, userAge);
    return (
      <View style={styles.name}>
        <Touchable
          onPress={() => {
            Keyboard.dismiss();
            onOpenDetails(def.id);
          }}
          style={styles.nameButton}
        >
          <ExerciseImage def={def} />
          <View style={styles.texts}>
            <Label fontWeight="medium" style={styles.exercise}>
              {def.name}
            </Label>
            {target !== '' && <Label style={styles.target}>{target}</Label>}
          </View>
        </Touchable>
        {isInterval ? (
          <Label style={styles.exercise}>{formatIntervalTimeShort(def.intervalTime)}</Label>
        ) : (
          <MeasureView {...(isFirst(exercise) && round === 1 && { onMeasure: measureOptions })}>
            <IconButton label={`Options for ${def.name}`} icon={images.options} onPress={() => onMore(exercise)} />
          </MeasureView>
        )}
      </View>
    );
  };
  const set = (exercise: DailyExercise, setID: number, place: number, title?: string) => {
    const { restTime, recordType } = exercise.def;
    const key = `${exerciseId(exercise)}-${setID}`;
    const past = pastOf(exercise);
    return (
      <Fragment key={key}>
        {title !== undefined && setID > 1 && <ListDivider offset={FIELDS_AT} />}
        <StatRow
          // Another exercise in the same place begins with its own figures.
          key={exercise.def.id}
          exercise={exercise}
          setID={setID}
          title={title}
          past={past?.stats?.[setID - 1]}
          units={units}
          place={place}
          onChange={(changed) => write(exercise, setID, changed)}
          onOpenDetails={() => onOpenDetails(exercise.def.id)}
          onMeasurePast={isFirst(exercise) && setID === 1 ? measurePast : undefined}
          onRetryPast={past?.failed && setID === 1 ? () => dispatch(retryPastStats(id)) : undefined}
        />
        {type === 'workoutRegular' && recordType !== 'general' && Boolean(restTime) && rest(key, restTime ?? 0, true)}
      </Fragment>
    );
  };
  const numbers = (count: number) => Array.from({ length: count }, (_, i) => i + 1);

  return (
    <FocusChain value={chain}>
      <ScrollView
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.form}
      >
        <Label style={styles.banner}>{isStrict ? texts.follow : texts.optional}</Label>
        <ListDivider />
        {isInterval && <WorkoutDuration workout={workout} />}
        {Boolean(messageID) && (
          <>
            <LiveWorkoutStatus messageID={messageID ?? 0} fetchEvery30Sec />
            <ListDivider />
          </>
        )}
        <WorkoutInstructions instructions={instructions} />
        {groupExercises(workout).map((entry, i) => {
          if (!isSuperSet(entry)) {
            const { def } = entry;
            if (def.recordType === 'rest')
              return (
                <View key={i} style={styles.section}>
                  {rest(`row-${i}`, def.intervalTime ?? 0)}
                </View>
              );
            const count = isInterval ? 1 : (def.sets ?? 0);
            return (
              <View key={i} style={styles.section}>
                {name(entry, false)}
                {def.recordType !== 'general' && (
                  <>
                    {numbers(count).map((setID) => set(entry, setID, placeOf(i, setID), `Set ${setID}`))}
                    {!isInterval && (
                      <View style={styles.add}>
                        <LinkButton
                          text="+ ADD NEW SET"
                          onPress={() => dispatch(addNewSetAction({ id, exercise: entry, sets: count + 1 }))}
                        />
                      </View>
                    )}
                  </>
                )}
              </View>
            );
          }
          const { superSetID, sets, exercises: members } = entry;
          const first = members[0]?.def;
          if (!first) return null;
          const word = roundWord(type, first.supersetType);
          const color = groupColor(superSetID);
          return (
            <View key={i} style={[styles.section, styles.group, { borderLeftColor: color }]}>
              <Label role="heading" fontWeight="bold" style={[styles.groupTitle, { color }]}>
                {superSetTitle(type, { ...first, sets }, sets)}
              </Label>
              {numbers(sets).map((round) => (
                <View key={round}>
                  <Label fontWeight="bold" style={styles.round}>{`${word} ${round}`}</Label>
                  {members.map((member, j) => (
                    <View key={j}>
                      {member.def.recordType === 'rest' ? (
                        rest(`row-${i}-${j}-${round}`, member.def.intervalTime ?? 0)
                      ) : (
                        <>
                          {name(member, true, round)}
                          {set(member, round, placeOf(i, round, j))}
                        </>
                      )}
                    </View>
                  ))}
                </View>
              ))}
              {!isInterval && (
                <View style={styles.add}>
                  <LinkButton
                    text={`+ ADD NEW ${word.toUpperCase()}`}
                    onPress={() => dispatch(addNewSuperSetAction({ id, superSetID, sets: sets + 1 }))}
                  />
                </View>
              )}
            </View>
          );
        })}
        {!isInterval && (
          <Touchable onPress={onInsert} style={styles.insert}>
            <Image source={images.insert} />
            <Label style={styles.insertText}>INSERT EXERCISE</Label>
          </Touchable>
        )}
        <View style={styles.save}>
          <PrimaryButton text="SAVE" onPress={onSave} />
        </View>
      </ScrollView>
    </FocusChain>
  );
}

const styles = StyleSheet.create({
  form: { paddingBottom: 48 },
  banner: { margin: 16, fontSize: 16, lineHeight: 22, textAlign: 'center', color: colors.dark },
  section: { paddingVertical: 8, borderBottomWidth: 1, borderBottomColor: colors.gray6 },
  group: { borderLeftWidth: 4 },
  groupTitle: { paddingHorizontal: 16, paddingVertical: 8, fontSize: 14 },
  round: { paddingHorizontal: 16, paddingTop: 12, fontSize: 14, color: colors.dark },
  name: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  nameButton: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1 },
  exercise: { flexShrink: 1, fontSize: 16, lineHeight: 22, color: colors.dark },
  target: { fontSize: 14, lineHeight: 20, color: colors.gray3 },
  // Keeps its texts in their columns, whether it runs or not.
  pause: { minHeight: 44, gap: 8, marginHorizontal: 8, paddingHorizontal: 8 },
  pauseIcon: { width: 56 },
  running: { borderRadius: 10, backgroundColor: colors.dashboardBg },
  timer: { minHeight: 44, justifyContent: 'center' },
  timerButton: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  timerIcon: { width: 24, height: 24 },
  timerText: { fontSize: 16, color: colors.lightBlue },
  stop: { height: 36, paddingLeft: 8, paddingRight: 16, borderRadius: 18, backgroundColor: colors.dark },
  stopText: { color: colors.white },
  add: { alignItems: 'flex-start', paddingVertical: 8, paddingLeft: FIELDS_AT },
  insert: { minHeight: 56, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  insertText: { fontSize: 16, color: colors.lightBlue },
  save: { alignItems: 'center', marginTop: 16 },
});
