import { Image, StyleSheet, View } from 'react-native';
import { AnimationPlayer } from '@/platform/animationPlayer';
import { Label } from '@/ui/components/Label';
import { Touchable } from '@/ui/components/Touchable';
import { CachedImage } from '@/ui/media/CachedImage';
import { placeholderImages } from '@/ui/media/placeholderImages';
import { processingAnimations } from '@/ui/media/processingAnimations';
import { trainingPlanImages } from '@/ui/media/trainingPlanImages';
import { colors } from '@/ui/theme/colors';
import { getFirstAvailableSource, getWorkoutLength, isProcessing, isVideoWorkout } from '../display';
import type { WorkoutDefinition } from '../model';

function Picture({ workout }: { workout: WorkoutDefinition }) {
  const { icon, source } = getFirstAvailableSource(workout);
  if (isProcessing(workout)) return <AnimationPlayer source={processingAnimations.processing} style={styles.picture} />;
  if (icon !== undefined) return <Image source={icon} style={[styles.picture, styles.photo]} />;
  return (
    <CachedImage
      source={source}
      defaultSource={placeholderImages.nullImage}
      activityIndicatorColor={colors.grayAluminium}
      style={[styles.picture, styles.photo]}
    />
  );
}

interface Props {
  workout: WorkoutDefinition;
  onPress: (workout: WorkoutDefinition) => void;
}

/** A workout of a phase. While its video is worked on there is nothing to open. */
export const WorkoutRow = ({ workout, onPress }: Props) => (
  <Touchable disabled={isProcessing(workout)} onPress={() => onPress(workout)} style={styles.row}>
    <Picture workout={workout} />
    <View style={styles.texts}>
      <View style={styles.title}>
        <Label numberOfLines={2} fontWeight="medium" style={styles.name}>
          {workout.name}
        </Label>
        {isVideoWorkout(workout) && (
          <Image source={trainingPlanImages.link} tintColor={colors.grayAluminium} style={styles.link} />
        )}
      </View>
      <Label style={styles.length}>{isProcessing(workout) ? 'Processing' : getWorkoutLength(workout)}</Label>
    </View>
  </Touchable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 80, paddingVertical: 12, gap: 12 },
  picture: { width: 72, height: 56 },
  photo: { borderRadius: 8, backgroundColor: colors.photoPlaceholder },
  texts: { flex: 1 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flexShrink: 1, fontSize: 17, lineHeight: 22, color: colors.dark },
  link: { width: 16, height: 16 },
  length: { fontSize: 13, lineHeight: 18, color: colors.gray3 },
});
