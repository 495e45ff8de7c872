import { Image, StyleSheet } from 'react-native';
import { AnimationPlayer } from '@/platform/animationPlayer';
import { imageTable } from '../../media/imageTable';
import { processingAnimations } from '../../media/processingAnimations';
import { processingVideo } from '../../texts/uploads';
import { NullScreenContent } from '../nullscreen/NullScreenContent';

const images = imageTable({
  uploading: require('./images/uploading.png'),
  failed: require('./images/failed.png'),
});

const texts: Record<Type, { title: string; description?: string; button?: string }> = processingVideo;

type Type = 'compressing' | 'processing' | 'uploading' | 'failed';

interface Props {
  type?: Type;
  /** Offered after a failure. */
  onRetry?: () => void;
}

/** How far a video is that was recorded or picked. */
export function ProcessingVideo({ type = 'processing', onRetry }: Props) {
  const { title, description, button } = texts[type];
  return (
    <NullScreenContent
      title={title}
      text={description}
      action={button ? onRetry : undefined}
      actionText={button}
      titleStyles={styles.title}
    >
      {type === 'uploading' || type === 'failed' ? (
        <Image source={images[type]} style={styles.image} />
      ) : (
        <AnimationPlayer source={processingAnimations[type]} style={styles.animation} />
      )}
    </NullScreenContent>
  );
}

const styles = StyleSheet.create({
  title: { fontSize: 22, fontWeight: 'bold' },
  image: { width: 88, height: 88, marginBottom: 32 },
  animation: { width: 120, height: 120 },
});
