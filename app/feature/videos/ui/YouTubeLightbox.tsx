import { useContext, useState } from 'react';
import { StyleSheet } from 'react-native';
import { YouTube } from '@/platform/youtube';
import { CloseArea } from '@/ui/components/overlay/CloseArea';
import { Layer } from '@/ui/components/overlay/Layer';
import { Portal } from '@/ui/components/overlay/portal';
import { ScreenContext } from '@/ui/components/screenContext';
import { useBackButton } from '@/ui/components/useBackButton';
import { colors } from '@/ui/theme/colors';

interface Props {
  videoId: string;
  /** The user left it, or the video cannot be played. */
  onClose: () => void;
}

/** Plays a YouTube video at once, above the whole app. */
export function YouTubeLightbox({ videoId, onClose }: Props) {
  const [paused, setPaused] = useState(false);
  const { isCovered } = useContext(ScreenContext);
  useBackButton(onClose);
  return (
    <Portal>
      <Layer aria-label="Video" style={styles.page}>
        <CloseArea label="Close video" onPress={onClose} />
        <YouTube
          videoId={videoId}
          paused={paused || isCovered}
          onPlay={() => setPaused(false)}
          onPause={() => setPaused(true)}
          onError={onClose}
          style={styles.player}
        />
      </Layer>
    </Portal>
  );
}

const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, justifyContent: 'center', backgroundColor: colors.photoWithOpacity },
  player: { width: '100%', maxHeight: '100%', aspectRatio: 16 / 9 },
});
