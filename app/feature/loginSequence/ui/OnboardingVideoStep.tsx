import { useEffect, useRef, useState } from 'react';
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { guideVideo } from '@/feature/videos/selectors';
import type { VideoHandle } from '@/platform/video/types';
import { CenteredText } from '@/ui/components/texts';
import { TextLinkButton } from '@/ui/components/TextLinkButton';
import { Touchable } from '@/ui/components/Touchable';
import { useBackButton } from '@/ui/components/useBackButton';
import { VideoPlayer } from '@/ui/components/videoPlayer/VideoPlayer';
import { useAppSelector } from '@/ui/store';
import { onboarding as texts } from '@/ui/texts/signIn';
import { colors } from '@/ui/theme/colors';
import { Spinner } from '@/ui/components/loading/Spinner';

/** Of the frame as it is drawn; it fills four fifths of the window's height. */
const FRAME_HEIGHT = 516;

/** A video about the app, for each role its own. */
export function OnboardingVideoStep({ onSkip }: { onSkip: () => void }) {
  const uri = useAppSelector(guideVideo);
  const { height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const player = useRef<VideoHandle>(null);
  // The overlay comes in smoothly when the video waits until it is there.
  const [hasPlayer, setHasPlayer] = useState(false);
  const [isLoading, setLoading] = useState(true);
  const [paused, setPaused] = useState(true);
  const [hasFailed, setFailed] = useState(false);
  const [isFullScreen, setFullScreen] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setHasPlayer(true), 500);
    return () => clearTimeout(timer);
  }, []);

  const scale = (0.8 * height) / FRAME_HEIGHT;
  const frame = { width: 260 * scale, height: FRAME_HEIGHT * scale };
  const inFrame = { position: 'absolute', bottom: 50 * scale, width: 220 * scale, height: 392 * scale } as const;
  const onScreen = { ...StyleSheet.absoluteFill, paddingTop: top, paddingBottom: bottom };
  const leave = () => {
    setPaused(true);
    onSkip();
  };
  const onLoad = () => {
    player.current?.seek(0);
    setLoading(false);
  };
  const onError = () => {
    setPaused(true);
    setFailed(true);
  };
  /** Offline the user stays here, and may want to see it again. */
  const onEnd = () => {
    player.current?.seek(0);
    leave();
  };
  const start = () => {
    setPaused(false);
    setFullScreen(true);
  };
  const leaveFullScreen = () => {
    setPaused(true);
    setFullScreen(false);
  };
  useBackButton(leaveFullScreen, isFullScreen);
  return (
    <View style={styles.page}>
      <View style={[styles.head, { height: height - frame.height, paddingTop: top }]}>
        <CenteredText text={texts.title} textStyles={styles.title} textWrapper={styles.titleBox} />
      </View>
      {!isFullScreen && <Image source={require('./images/iphone.png')} style={frame} />}
      <View style={[styles.video, isFullScreen ? onScreen : inFrame]}>
        {hasPlayer && (
          <VideoPlayer
            ref={player}
            uri={uri}
            paused={paused}
            hasControls={isFullScreen}
            onLoad={onLoad}
            onError={onError}
            onEnd={onEnd}
            onPlay={() => setPaused(false)}
            onPause={() => setPaused(true)}
            onBack={leaveFullScreen}
            style={styles.player}
          />
        )}
        {isLoading && !hasFailed && <Spinner size="large" color={colors.lightBlue} style={styles.cover} />}
        {paused && !isLoading && !hasFailed && (
          <Touchable aria-label="Play" onPress={start} style={styles.play}>
            <Image source={require('./images/icPlay.png')} style={styles.playImage} />
          </Touchable>
        )}
      </View>
      {!isFullScreen && (
        <TextLinkButton
          text={texts.skipButton}
          style={[styles.skip, { bottom: Math.max(bottom, 25 * scale - 10) }]}
          onPress={leave}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', backgroundColor: colors.white },
  cover: StyleSheet.absoluteFill,
  head: { justifyContent: 'center' },
  titleBox: { width: 260 },
  title: { fontSize: 24, lineHeight: 30, color: colors.dark1 },
  video: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.black },
  player: { width: '100%', height: '100%' },
  play: { position: 'absolute' },
  playImage: { width: 80, height: 80 },
  skip: { position: 'absolute' },
});
