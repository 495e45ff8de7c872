import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useDispatch, useStore } from 'react-redux';
import type { DailyExercise, DailyWorkout } from '@/api/workoutRecord';
import { unitsShort } from '@/base/settings/units';
import { LiveWorkoutStatus } from '@/feature/messenger/ui/LiveWorkoutStatus';
import type { RootState } from '@/root/types';
import { PrimaryButton } from '@/ui/components/Button';
import { Label } from '@/ui/components/Label';
import { ListDivider } from '@/ui/components/list/ListParts';
import { ScrollView } from '@/ui/components/scrolling';
import { Touchable } from '@/ui/components/Touchable';
import { useGrowing } from '@/ui/components/useGrowing';
import { useSteady } from '@/ui/components/useSteady';
import { imageTable } from '@/ui/media/imageTable';
import { useAppSelector } from '@/ui/store';
import { trackerStrings as texts } from '@/ui/texts/tracking';
import { colors } from '@/ui/theme/colors';
import { addNewSetAction, addNewSuperSetAction, assignFormData, retryPastStats } from '../../actions';
import { formBlocks } from '../../composition';
import { writeStat, type Figures } from '../../editing';
import { dailyExerciseById, type Placed } from '../../groups';
import { selectWorkout } from '../../selectors';
import { WorkoutDuration, WorkoutInstructions } from '../preview/blocks';
import { ExerciseBlock, RoundBlock } from './blocks';
import { createFocusChain, FocusChain } from './focusChain';
import { RunningRest, TrackerFormContext } from './form';
import { useEarlierResults } from './useEarlierResults';
import { useTrackerGuides } from './useTrackerGuides';

const images = imageTable({ insert: require('../images/tracker/addExercise.png') });

/** Blocks that fill the tallest phone. */
const IN_SIGHT = 3;

interface Props {
  /** The copy that is being tracked. */
  workout: DailyWorkout;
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
  const { workout, userAge, isStrict, isTimerOn, onTimer, onInsert, onMore, onOpenDetails, onSave } = props;
  const { id, type, exercises, instructions, messageID } = workout;
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const units = useAppSelector(unitsShort);
  const [chain] = useState(createFocusChain);
  const [timedRest, setTimedRest] = useState('');
  if (timedRest !== '' && !isTimerOn) setTimedRest('');
  const isInterval = type === 'workoutInterval';
  const blocks = formBlocks(workout);
  const drawn = useGrowing(IN_SIGHT, blocks.length);
  const { pastStats, scrolled, onScroll, measureBlock } = useEarlierResults(workout, blocks, IN_SIGHT);
  const guides = useTrackerGuides(!isInterval, scrolled);
  const pastOf = ({ def }: DailyExercise) => pastStats?.find(({ exerciseID }) => exerciseID === def.id);
  const first = exercises.find(({ def }) => def.recordType !== 'rest' && def.recordType !== 'general');
  const isHinted = ({ def }: DailyExercise) => def.id === first?.def.id;
  const actions = useSteady({
    ...guides,
    measureBlock,
    openDetails: onOpenDetails,
    retryPast: () => void dispatch(retryPastStats(id)),
    write: (exercise: Placed, setID: number, changed: Figures) => {
      // Several fields can report before the next drawing.
      const latest = selectWorkout(store.getState(), id).workout?.exercises ?? exercises;
      dispatch(assignFormData({ id, exercises: writeStat(latest, exercise, setID, changed) }));
    },
    addSet: (exercise: DailyExercise, sets: number) => void dispatch(addNewSetAction({ id, exercise, sets })),
    addRound: (superSetID: number, sets: number) => void dispatch(addNewSuperSetAction({ id, superSetID, sets })),
    showOptions: (exercise: Placed) => {
      const found = exercises.find(dailyExerciseById(exercise));
      if (found) onMore(found);
    },
    toggleRest: (rest: string, seconds: number) => {
      setTimedRest(rest);
      onTimer(seconds);
    },
  });

  return (
    <FocusChain value={chain}>
      <ScrollView
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={100}
        onScroll={onScroll}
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
        <TrackerFormContext value={{ ...actions, type, units, userAge }}>
          <RunningRest value={isTimerOn ? timedRest : null}>
            {blocks
              .slice(0, drawn)
              .map((block, i) =>
                'group' in block ? (
                  <RoundBlock key={i} index={i} {...block} pastOf={pastOf} isHinted={isHinted} />
                ) : (
                  <ExerciseBlock
                    key={i}
                    index={i}
                    exercise={block.exercise}
                    past={pastOf(block.exercise)}
                    isHinted={isHinted(block.exercise)}
                  />
                ),
              )}
          </RunningRest>
        </TrackerFormContext>
        {drawn >= blocks.length && (
          <>
            {!isInterval && (
              <Touchable onPress={onInsert} style={styles.insert}>
                <Image source={images.insert} />
                <Label style={styles.insertText}>INSERT EXERCISE</Label>
              </Touchable>
            )}
            <View style={styles.save}>
              <PrimaryButton text="SAVE" onPress={onSave} />
            </View>
          </>
        )}
      </ScrollView>
    </FocusChain>
  );
}

const styles = StyleSheet.create({
  form: { paddingBottom: 48 },
  banner: { margin: 16, fontSize: 16, lineHeight: 22, textAlign: 'center', color: colors.dark },
  insert: { minHeight: 56, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  insertText: { fontSize: 16, color: colors.lightBlue },
  save: { alignItems: 'center', marginTop: 16 },
});
