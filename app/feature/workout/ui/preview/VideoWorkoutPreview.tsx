import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { LiveWorkoutStatus } from '@/feature/messenger/ui/LiveWorkoutStatus';
import { AnimationPlayer } from '@/platform/animationPlayer';
import { IconButton } from '@/ui/components/IconButton';
import { ListDivider } from '@/ui/components/list/ListParts';
import { NullScreenContent } from '@/ui/components/nullscreen/NullScreenContent';
import { ScrollView } from '@/ui/components/scrolling';
import { videoInlineImages } from '@/ui/components/videoInline/images';
import { CachedImage } from '@/ui/media/CachedImage';
import { processingAnimations } from '@/ui/media/processingAnimations';
import { buildSource } from '@/ui/media/thumbnail';
import { videoWorkoutNullScreen as texts } from '@/ui/texts/uploads';
import { colors } from '@/ui/theme/colors';
import { WorkoutDuration, WorkoutInstructions, WorkoutPreviewHeader, WorkoutTypeRow } from './blocks';
import { previewImages } from './images';
import type { PreviewProps } from './WorkoutPreview';

/** While the video of a workout is being made ready. */
export const VideoNotReady = ({ kind }: { kind: 'processing' | 'queued' }) => (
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

interface Props extends PreviewProps {
  /** Shows the video without tracking anything. */
  onPlay?: () => void;
}

export function VideoWorkoutPreview({ workout, messageID, action, onPlay }: Props) {
  const { width } = useWindowDimensions();
  const { media, name, status, instructions } = workout;
  const state = media?.status ?? 'processing';
  return (
    <ScrollView>
      {state === 'processing' || state === 'queued' ? (
        <VideoNotReady kind={state} />
      ) : (
        <View>
          <CachedImage {...buildSource(media ?? {}, 'hd')} style={{ width, height: (width * 19) / 34 }} />
          {onPlay && state === 'ready' && (
            <View style={styles.cover}>
              <IconButton label="Play video" icon={videoInlineImages.play} onPress={onPlay} style={styles.play} />
            </View>
          )}
        </View>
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
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  play: { width: 62, height: 62 },
  animation: { width: 32, height: 32 },
});
