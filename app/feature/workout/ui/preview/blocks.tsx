import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import type { DailyWorkout, WorkoutDefinition, WorkoutType } from '@/api/workoutRecord';
import { Label } from '@/ui/components/Label';
import { LinkButton } from '@/ui/components/LinkButton';
import { LinkedText } from '@/ui/components/LinkedText';
import { formatTime } from '@/ui/format/dateHelper';
import { dailyItemStatus } from '@/ui/texts/dialogs';
import { trackerStrings } from '@/ui/texts/tracking';
import { colors } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/theme';
import { computeTotalTime, intervalProgress } from '../../groups';
import { previewImages, workoutTypeImages } from './images';

/** What is previewed: a workout of the plan, or one of a day. Only the latter is ever done. */
export type Previewed = WorkoutDefinition & Partial<Pick<DailyWorkout, 'status' | 'intervalProgress'>>;

export const isPlanned = ({ status }: Pick<Previewed, 'status'>) => status === undefined || status === 'scheduled';

interface HeaderProps extends Pick<Previewed, 'name' | 'status'> {
  /** A video that stands elsewhere. */
  linked?: boolean;
}
export const WorkoutPreviewHeader = ({ name, status, linked = false }: HeaderProps) => (
  <View style={styles.header}>
    <Image source={isPlanned({ status }) ? previewImages.scheduled : previewImages.tracked} />
    <View style={styles.names}>
      <View style={styles.nameRow}>
        <Label role="heading" fontWeight="bold" numberOfLines={1} style={styles.name}>
          {name}
        </Label>
        {linked && <Image source={previewImages.link} />}
      </View>
      {status !== undefined && (
        <Label style={styles.status}>
          {status === 'scheduled' ? dailyItemStatus.scheduled : dailyItemStatus.completed}
        </Label>
      )}
    </View>
  </View>
);

const TYPE_NAMES: Record<WorkoutType, string> = {
  workoutRegular: 'Regular',
  workoutCircuit: 'Circuit',
  workoutInterval: 'Interval',
  workoutVideo: 'Video',
};

function IntervalProgressBar({ workout }: { workout: Previewed }) {
  if (workout.type !== 'workoutInterval') return null;
  const percent = intervalProgress(workout.intervalProgress, computeTotalTime(workout.exercises));
  return (
    <View role="progressbar" aria-label="Workout" aria-valuenow={percent} style={styles.progress}>
      <View style={[styles.done, { width: `${Math.min(percent, 100)}%` }]} />
      <Label style={styles.percent}>{`${percent}%`}</Label>
    </View>
  );
}

interface TypeProps {
  workout: Previewed;
  text?: string | undefined;
  onPress?: (() => void) | undefined;
}
/** The kind of workout, and beside it what can be done with it, or how much of it is done. */
export const WorkoutTypeRow = ({ workout, text, onPress }: TypeProps) => (
  <View style={styles.row}>
    <Image source={workoutTypeImages[workout.type]} />
    <Label style={styles.type}>{TYPE_NAMES[workout.type]}</Label>
    {!isPlanned(workout) ? (
      <IntervalProgressBar workout={workout} />
    ) : (
      text !== undefined && <LinkButton text={text} {...(onPress && { onPress })} />
    )}
  </View>
);

interface DurationProps {
  workout: Previewed;
  onStartOver?: (() => void) | undefined;
}
export const WorkoutDuration = ({ workout, onStartOver }: DurationProps) => {
  const { type, media, exercises } = workout;
  const seconds = type === 'workoutVideo' ? (media?.duration ?? 0) : computeTotalTime(exercises);
  return (
    <View style={styles.row}>
      <Label style={styles.type}>{`Duration: ${formatTime(seconds)}`}</Label>
      {onStartOver && <LinkButton text={trackerStrings.startOver} onPress={onStartOver} />}
    </View>
  );
};

const FOLDED_LENGTH = 200;
export function WorkoutInstructions({ instructions }: { instructions?: string | null | undefined }) {
  const { color = colors.lightBlue } = useTheme().buttons.link.text;
  const [isFolded, setFolded] = useState(true);
  if (!instructions) return null;
  const isLong = instructions.length > FOLDED_LENGTH;
  return (
    <View style={styles.instructions}>
      <Label role="heading" fontWeight="bold" style={styles.instructionsTitle}>
        Instructions
      </Label>
      <LinkedText style={styles.text}>
        {isLong && isFolded ? `${instructions.slice(0, FOLDED_LENGTH)}...` : instructions}
      </LinkedText>
      {isLong && (
        <Label role="button" onPress={() => setFolded(!isFolded)} style={[styles.more, { color }]}>
          {isFolded ? 'See more' : 'See less'}
        </Label>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16 },
  names: { flex: 1 },
  nameRow: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flexShrink: 1, fontSize: 20, lineHeight: 26, color: colors.dark },
  status: { fontSize: 14, lineHeight: 20, color: colors.gray3 },
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  type: { flex: 1, fontSize: 16, color: colors.dark },
  progress: {
    width: 100,
    height: 24,
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colors.gray6,
    overflow: 'hidden',
  },
  done: { position: 'absolute', top: 0, bottom: 0, left: 0, backgroundColor: colors.gray6 },
  percent: { fontSize: 14, textAlign: 'center', color: colors.dark },
  instructions: { padding: 16, gap: 8 },
  instructionsTitle: { fontSize: 16, color: colors.dark },
  text: { fontSize: 16, lineHeight: 22, color: colors.dark },
  more: { minHeight: 32, paddingVertical: 5, fontSize: 16 },
});
