import { Fragment } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { LiveWorkoutStatus } from '@/feature/messenger/ui/LiveWorkoutStatus';
import { Label } from '@/ui/components/Label';
import { ListDivider } from '@/ui/components/list/ListParts';
import { ScrollView } from '@/ui/components/scrolling';
import { colors } from '@/ui/theme/colors';
import { groupExercises, isSuperSet, type ExerciseGroup } from '../../composition';
import { groupColor, hasEnteredStats, isUnfinished, roundWord, superSetTitle } from '../../groups';
import { WorkoutDuration, WorkoutInstructions, WorkoutPreviewHeader, WorkoutTypeRow, type Previewed } from './blocks';
import { previewImages } from './images';
import { PreviewExerciseRow } from './PreviewExerciseRow';

export interface PreviewProps {
  workout: Previewed;
  /** The post that it was opened from. */
  messageID?: number | null | undefined;
  userAge: number | null;
  /** At the right of the workout's kind, as long as it is not done. */
  action: { text?: string | undefined; onPress?: (() => void) | undefined };
  /** Of an interval workout that was left half-way. */
  onStartOver?: (() => void) | undefined;
  onOpenDetails: (exerciseID: number) => void;
}

function SuperSetBlock({
  group,
  ...props
}: { group: ExerciseGroup } & Pick<PreviewProps, 'workout' | 'userAge' | 'onOpenDetails'>) {
  const { workout, ...row } = props;
  const { type, rounds } = workout;
  const { exercises, superSetID } = group;
  const first = exercises[0]?.def;
  if (!first) return null;
  const color = groupColor(superSetID);
  const isRepeated = (first.sets ?? 0) > 1 && !hasEnteredStats(workout);
  return (
    <View style={[styles.group, { borderLeftColor: color }]}>
      <Label role="heading" fontWeight="bold" style={[styles.groupTitle, { color }]}>
        {superSetTitle(type, first, rounds)}
      </Label>
      {exercises.map((exercise, i) => (
        <Fragment key={i}>
          <PreviewExerciseRow {...row} row={exercise} type={type} group={first.supersetType ?? 'superset'} />
          <ListDivider offset={16} />
        </Fragment>
      ))}
      {isRepeated && (
        <View style={styles.repeat}>
          <Image source={previewImages.repeat} />
          <Label style={styles.repeatText}>{`Repeat new ${roundWord(type, first.supersetType).toLowerCase()}`}</Label>
        </View>
      )}
    </View>
  );
}

/** A regular, circuit or interval workout, to be read. */
export function WorkoutTrackerPreview({
  workout,
  messageID,
  userAge,
  action,
  onStartOver,
  onOpenDetails,
}: PreviewProps) {
  const { name, status, type, instructions } = workout;
  const mayResume = status !== undefined && isUnfinished({ ...workout, status });
  const mayStartOver = mayResume && Boolean(workout.intervalProgress);
  const entries = groupExercises(workout);
  return (
    <ScrollView>
      <WorkoutPreviewHeader name={name} status={status} />
      <ListDivider offset={16} />
      <WorkoutTypeRow workout={workout} text={action.text} onPress={action.onPress} />
      <ListDivider />
      {type === 'workoutInterval' && (
        <>
          <WorkoutDuration workout={workout} onStartOver={mayStartOver ? onStartOver : undefined} />
          <ListDivider />
        </>
      )}
      {Boolean(messageID) && status !== 'tracked' && (
        <>
          <LiveWorkoutStatus messageID={messageID ?? 0} fetchEvery30Sec />
          <ListDivider />
        </>
      )}
      <WorkoutInstructions instructions={instructions} />
      {entries.map((entry, i) => (
        <Fragment key={i}>
          {i > 0 && <ListDivider offset={16} />}
          {isSuperSet(entry) ? (
            <SuperSetBlock group={entry} workout={workout} userAge={userAge} onOpenDetails={onOpenDetails} />
          ) : (
            <PreviewExerciseRow row={entry} type={type} userAge={userAge} onOpenDetails={onOpenDetails} />
          )}
        </Fragment>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  group: { marginVertical: 8, borderLeftWidth: 4 },
  groupTitle: { paddingHorizontal: 16, paddingVertical: 8, fontSize: 14 },
  repeat: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  repeatText: { fontSize: 16, color: colors.gray3 },
});
