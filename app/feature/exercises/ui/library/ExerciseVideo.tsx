import { useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { BackButton } from '@/navigation/bar/items';
import type { ScreenProps } from '@/navigation/model';
import type { VideoHandle } from '@/platform/video/types';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { VideoPlayer } from '@/ui/components/videoPlayer/VideoPlayer';
import { colors } from '@/ui/theme/colors';
import { Spinner } from '@/ui/components/loading/Spinner';

/** Plays one video as wide as the window, as soon as it is loaded. */
export default function ExerciseVideo({ params: { uri } }: ScreenProps<'ExerciseVideo'>) {
  const { width } = useWindowDimensions();
  const player = useRef<VideoHandle>(null);
  const [paused, setPaused] = useState(true);
  const [shape, setShape] = useState(16 / 9);
  const [isLoading, setLoading] = useState(true);
  const [hasFailed, setFailed] = useState(false);
  const retry = () => {
    setFailed(false);
    setLoading(true);
  };
  return (
    <View style={styles.page}>
      <Header {...buildHeaderProps({ headerLeft: <BackButton /> })} />
      <View style={styles.content}>
        {hasFailed ? (
          <NullScreen type="connection" onRetry={retry} />
        ) : (
          <VideoPlayer
            ref={player}
            uri={uri}
            paused={paused}
            controlTimeout={2000}
            onPlay={() => setPaused(false)}
            onPause={() => setPaused(true)}
            onLoad={(video) => {
              if (video.width && video.height) setShape(video.width / video.height);
              setLoading(false);
              setPaused(false);
            }}
            onEnd={() => {
              setPaused(true);
              player.current?.seek(0);
            }}
            onError={() => setFailed(true)}
            style={{ width, height: width / shape }}
          />
        )}
        {isLoading && !hasFailed && <Spinner size="large" color={colors.lightBlue} style={StyleSheet.absoluteFill} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  content: { flex: 1, justifyContent: 'center', overflow: 'hidden' },
});
