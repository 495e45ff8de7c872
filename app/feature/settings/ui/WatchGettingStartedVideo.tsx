/*
 * Plays the guide video on a page of its own. The player starts paused; once it has loaded, play
 * lets it run and reports it as played. The page holds the paused and full-screen states, which
 * the player's callbacks keep up to date, and reaches the player itself through a ref to seek and
 * to enlarge.
 */
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { videoPlayed } from '@/feature/videos/actions';
import { guideVideo } from '@/feature/videos/selectors';
import { EVENT_FROM } from '@/lifecycle/usageModel';
import { navigateBack } from '@/navigation/actions';
import type { VideoHandle } from '@/platform/video/types';
import { SafeAreaContainer } from '@/ui/components/SafeAreaContainer';
import { VideoPlayer } from '@/ui/components/videoPlayer/VideoPlayer';
import { useAppSelector } from '@/ui/store';
import { colors } from '@/ui/theme/colors';

/** Shows how the app is used. It starts by itself, and can be played again from the start. */
export default function WatchGettingStartedVideo() {
  const dispatch = useDispatch();
  const uri = useAppSelector(guideVideo);
  const player = useRef<VideoHandle>(null);
  const [paused, setPaused] = useState(true);
  const [isFullScreen, setFullScreen] = useState(false);
  // Serves both loading and the player's onPlay, so playing on after a pause is reported too.
  const play = () => {
    setPaused(false);
    dispatch(videoPlayed({ eventFrom: EVENT_FROM.GETTING_STARTED, videoID: uri }));
  };
  // Pauses and goes back to the start, so that the next play begins at 0 and not at the end.
  const end = () => {
    setPaused(true);
    player.current?.seek(0);
  };
  const enlarge = () => {
    player.current?.presentFullScreen();
    setFullScreen(true);
  };
  return (
    <SafeAreaContainer styles={styles.page}>
      <VideoPlayer
        ref={player}
        uri={uri}
        paused={paused}
        onLoad={play}
        onPlay={play}
        onPause={() => setPaused(true)}
        onEnd={end}
        onBack={() => dispatch(navigateBack())}
        onFullScreen={enlarge}
        isFullScreen={isFullScreen}
        onFullScreenClosed={() => setFullScreen(false)}
        showOnStart
        style={styles.player}
      />
    </SafeAreaContainer>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white }, player: { flex: 1 } });
