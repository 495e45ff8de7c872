import { useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useStore } from 'react-redux';
import { Video } from '@/platform/video';
import type { RootState } from '@/root/types';
import { TextLinkButton } from '@/ui/components/TextLinkButton';
import { VideoQuality } from '@/ui/media/videoQuality';
import { welcomeVideo } from '@/ui/texts/videos';
import { colors } from '@/ui/theme/colors';
import * as User from '@/base/account/selectors';
import * as Group from '@/base/settings/selectors';
import { Spinner } from '@/ui/components/loading/Spinner';

/** Another connection on the way must not begin the video anew. */
function findVideo(state: RootState): string | undefined {
  return VideoQuality.extractStorageVideoUri(User.videoQuality(state), Group.settings(state)?.welcomeVideo);
}

/** The business greets its new clients. */
export function WelcomeVideoStep({ onSkip }: { onSkip: () => void }) {
  const store = useStore<RootState>();
  const { bottom } = useSafeAreaInsets();
  const [uri] = useState(() => findVideo(store.getState()));
  const [isLoading, setLoading] = useState(true);
  const [paused, setPaused] = useState(true);
  const leave = () => {
    setPaused(true);
    onSkip();
  };
  const start = () => {
    setPaused(false);
    setLoading(false);
  };
  return (
    <View style={styles.page}>
      <StatusBar barStyle="light-content" />
      {uri !== undefined && <Video uri={uri} paused={paused} onLoad={start} onEnd={leave} style={styles.cover} />}
      {isLoading && <Spinner size="large" color={colors.white} style={styles.cover} />}
      <TextLinkButton
        text={welcomeVideo.skipText}
        textColor={colors.white}
        textStyle={styles.skip}
        style={{ marginBottom: bottom + 24 }}
        onPress={leave}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'flex-end', backgroundColor: colors.black },
  cover: StyleSheet.absoluteFill,
  skip: {
    fontSize: 24,
    textShadowColor: colors.welcomeVideoTextShadow,
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 4,
  },
});
