import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch } from 'react-redux';
import { os } from '@/platform/os';
import type { VideoHandle } from '@/platform/video/types';
import { useClosedKeyboard } from '@/ui/components/keyboard/keyboard';
import { LoadingOverlay, Type } from '@/ui/components/loading/LoadingOverlay';
import { CloseArea } from '@/ui/components/overlay/CloseArea';
import { Layer } from '@/ui/components/overlay/Layer';
import { Portal } from '@/ui/components/overlay/portal';
import { useBackButton } from '@/ui/components/useBackButton';
import { VideoPlayer } from '@/ui/components/videoPlayer/VideoPlayer';
import { audioSession } from '@/ui/media/audioSession';
import { colors } from '@/ui/theme/colors';
import { videoPlayed } from '../actions';

interface Props {
  /** Only the owner changes it. */
  visible: boolean;
  /** The video cannot be had: the player leaves at once. */
  hasError?: boolean;
  /** The user left, or the video failed. */
  onExit: () => void;
  onVideoEnd?: () => void;
  /** Absent while it is being fetched. */
  videoUrl?: string | null | undefined;
  /** Of a video whose address may be another one each time. */
  videoID?: string | number | null | undefined;
  /** For the usage statistics: one of `EVENT_FROM`. */
  eventFrom?: string;
  /** On iOS the system's own player shows. */
  nativeControls?: boolean;
}

/** Plays one video above the whole app, as soon as it is visible and its address is known. */
export function FullScreenVideoPlayer({
  visible,
  hasError = false,
  onExit,
  onVideoEnd,
  videoUrl,
  videoID = null,
  eventFrom = 'fullScreen',
  nativeControls = false,
}: Props) {
  /** Where the system's player was closed, in seconds. The same video goes on from there. */
  const [left, setLeft] = useState({ videoID, seconds: 0 });
  const isShown = visible && !hasError;
  const hasFailed = visible && hasError;
  const leave = useEffectEvent(onExit);
  useEffect(() => {
    if (hasFailed) leave();
  }, [hasFailed]);
  useBackButton(onExit, isShown);
  useClosedKeyboard(isShown);
  if (!isShown) return null;
  return (
    <Portal>
      <Layer aria-label="Video" style={StyleSheet.absoluteFill}>
        {videoUrl ? (
          <Player
            key={videoUrl}
            uri={videoUrl}
            startAt={videoID !== null && videoID === left.videoID ? left.seconds : 0}
            eventFrom={eventFrom}
            isSystemPlayer={nativeControls && os === 'ios'}
            onVideoEnd={onVideoEnd}
            onExit={(seconds) => {
              setLeft({ videoID, seconds });
              onExit();
            }}
          />
        ) : (
          <>
            <LoadingOverlay inProgress type={Type.Media} />
            {/* Who does not want to wait touches it. */}
            <CloseArea label="Close video" onPress={onExit} />
          </>
        )}
      </Layer>
    </Portal>
  );
}

interface PlayerProps {
  uri: string;
  startAt: number;
  eventFrom: string;
  isSystemPlayer: boolean;
  onVideoEnd: (() => void) | undefined;
  /** With the second from which the same video will go on. */
  onExit: (seconds: number) => void;
}

function Player({ uri, startAt, eventFrom, isSystemPlayer, onVideoEnd, onExit }: PlayerProps) {
  const dispatch = useDispatch();
  const { top, bottom } = useSafeAreaInsets();
  const player = useRef<VideoHandle>(null);
  const position = useRef(startAt);
  const [paused, setPaused] = useState(false);

  const tellStart = () => {
    audioSession.setActive(true, true);
    dispatch(videoPlayed({ eventFrom, videoID: uri }));
  };
  const start = useEffectEvent(() => {
    tellStart();
    if (isSystemPlayer) player.current?.presentFullScreen();
  });
  useEffect(() => {
    start();
    return () => audioSession.setActive(false);
  }, []);
  const play = () => {
    setPaused(false);
    tellStart();
  };
  const pause = () => {
    setPaused(true);
    audioSession.setActive(false);
  };
  const end = () => {
    pause();
    position.current = 0;
    player.current?.seek(0);
    onVideoEnd?.();
  };
  return (
    <View style={[styles.page, isSystemPlayer ? styles.hidden : { paddingTop: top, paddingBottom: bottom }]}>
      <StatusBar barStyle="light-content" />
      <VideoPlayer
        ref={player}
        uri={uri}
        paused={paused}
        onLoad={() => player.current?.seek(startAt)}
        onProgress={(seconds) => {
          position.current = seconds;
        }}
        onPlay={play}
        onPause={pause}
        onEnd={end}
        onError={() => onExit(0)}
        onBack={() => onExit(0)}
        onFullScreenClosed={() => onExit(position.current)}
        style={styles.player}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, backgroundColor: colors.black },
  hidden: { opacity: 0 },
  player: { flex: 1 },
});
