import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { LiveWorkoutStatus } from '@/feature/messenger/ui/LiveWorkoutStatus';
import { AnimationPlayer } from '@/platform/animationPlayer';
import { ListDivider } from '@/ui/components/list/ListParts';
import { NullScreenContent } from '@/ui/components/nullscreen/NullScreenContent';
import { ScrollView } from '@/ui/components/scrolling';
import { CachedImage } from '@/ui/media/CachedImage';
import { processingAnimations } from '@/ui/media/processingAnimations';
import { buildSource } from '@/ui/media/thumbnail';
import { videoWorkoutNullScreen as texts } from '@/ui/texts/uploads';
import { colors } from '@/ui/theme/colors';
import { isPlanned, WorkoutDuration, WorkoutInstructions, WorkoutPreviewHeader, WorkoutTypeRow } from './blocks';
import { previewImages } from './images';
import type { PreviewProps } from './WorkoutPreview';

/** While the video of a workout is being made ready. */
export const VideoNullScreen = ({ kind }: { kind: 'processing' | 'queued' }) => (
  <View style={styles.band}>
    <NullScreenContent size="small" title={texts[kind].title} text={texts[kind].description}>
      {kind === 'queued' ? (
        <Image source={previewImages.queued} />
      ) : (
        <AnimationPlayer source={processingAnimations.processing} style={styles.animation} />
      )}
    </NullScreenContent>
  </View>
);

export function VideoWorkoutPreview({ workout, messageID, action }: PreviewProps) {
  const { width } = useWindowDimensions();
  const { media, name, status, instructions } = workout;
  const state = media?.status ?? 'processing';
  return (
    <ScrollView contentContainerStyle={isPlanned(workout) && styles.aboveButton}>
      {state === 'processing' || state === 'queued' ? (
        <VideoNullScreen kind={state} />
      ) : (
        <CachedImage {...buildSource(media ?? {}, 'hd')} style={{ width, height: (width * 19) / 34 }} />
      )}
      <WorkoutPreviewHeader name={name} status={status} linked />
      <ListDivider offset={16} />
      <WorkoutTypeRow workout={workout} text={action.text} onPress={action.onPress} />
      <ListDivider />
      <WorkoutDuration workout={workout} />
      <ListDivider />
      {Boolean(messageID) && (
        <>
          <LiveWorkoutStatus messageID={messageID ?? 0} fetchEvery30Sec />
          <ListDivider />
        </>
      )}
      <WorkoutInstructions instructions={instructions} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  band: { paddingVertical: 24, backgroundColor: colors.gray7 },
  animation: { width: 32, height: 32 },
  aboveButton: { paddingBottom: 80 },
});
