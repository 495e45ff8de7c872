import { Image, StyleSheet, View } from 'react-native';
import { isTablet } from '@/core/appState';
import { AnimationPlayer } from '@/platform/animationPlayer';
import { Label } from '@/ui/components/Label';
import { NullScreenContent } from '@/ui/components/nullscreen/NullScreenContent';
import { TextLinkButton } from '@/ui/components/TextLinkButton';
import { processingAnimations } from '@/ui/media/processingAnimations';
import { PickedImage } from '@/ui/media/PickedImage';
import { processingVideo } from '@/ui/texts/uploads';
import { manageExercise as texts } from '@/ui/texts/workouts';
import { colors } from '@/ui/theme/colors';
import { libraryImages } from './libraryImages';

/** The still of a video that the service does not have yet. */
export const VideoPreviewBox = ({ uri }: { uri: string | undefined }) => (
  <View style={[styles.preview, { height: isTablet() ? 430 : 200 }]}>
    {uri !== undefined && (
      <PickedImage uri={uri} resizeMode="contain" accessibilityLabel="Video" style={StyleSheet.absoluteFill} />
    )}
  </View>
);

export const AddVideoBlock = ({ onAddVideo }: { onAddVideo: () => void }) => (
  <View style={styles.add}>
    <Image source={libraryImages.addVideo} style={styles.picture} />
    <Label style={styles.text}>{texts.addVideo}</Label>
    <TextLinkButton text={texts.addVideoButton} onPress={onAddVideo} />
  </View>
);

export const ProcessingVideoBlock = () => (
  <View style={styles.add}>
    <NullScreenContent
      size="medium"
      title={processingVideo.processing.title}
      text={processingVideo.processing.description}
      titleStyles={styles.title}
      textStyles={styles.text}
    >
      <AnimationPlayer source={processingAnimations.processing} style={styles.animation} />
    </NullScreenContent>
  </View>
);

export const FailedVideoBlock = ({ onRetry }: { onRetry: () => void }) => (
  <View style={styles.add}>
    <NullScreenContent
      size="medium"
      title={processingVideo.failed.title}
      titleStyles={styles.title}
      action={onRetry}
      actionText={processingVideo.failed.button}
    />
  </View>
);

const styles = StyleSheet.create({
  preview: { backgroundColor: colors.black },
  add: { height: 208, padding: 16, alignItems: 'center', justifyContent: 'space-between' },
  picture: { width: 98, height: 92 },
  text: { maxWidth: 314, fontSize: 12, textAlign: 'center', color: colors.dark },
  title: { fontSize: 16, fontWeight: 'bold', color: colors.dark },
  animation: { width: 84, height: 84, marginBottom: 8 },
});
