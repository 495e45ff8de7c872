import { useContext, useEffect, useImperativeHandle, useRef, useState, type ReactNode, type Ref } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useDispatch } from 'react-redux';
import { isTablet } from '@/core/appState';
import { orientation } from '@/platform/orientation';
import { os } from '@/platform/os';
import type { VideoHandle } from '@/platform/video/types';
import { YouTube } from '@/platform/youtube';
import type { YouTubeHandle } from '@/platform/youtube/types';
import { IconButton } from '@/ui/components/IconButton';
import { Layer } from '@/ui/components/overlay/Layer';
import { Portal } from '@/ui/components/overlay/portal';
import { ScreenContext } from '@/ui/components/screenContext';
import { useBackButton } from '@/ui/components/useBackButton';
import { videoInlineImages } from '@/ui/components/videoInline/images';
import { VideoThumbnail } from '@/ui/components/videoInline/VideoThumbnail';
import { VideoPlayer } from '@/ui/components/videoPlayer/VideoPlayer';
import { audioSession } from '@/ui/media/audioSession';
import { buildSource } from '@/ui/media/thumbnail';
import type { MediaRecord } from '@/ui/media/videoQuality';
import { colors } from '@/ui/theme/colors';
import { videoPlayed } from '../actions';
import { YouTubeLightbox } from './YouTubeLightbox';

export interface VideoState {
  paused: boolean;
  /** Also before the first start: the picture shows. */
  ended: boolean;
  error: boolean;
  fullScreen: boolean;
  /** Told only when it goes back to the start. */
  currentTime: number;
}

export interface VideoInlineHandle {
  /** Back to the start and to the picture. */
  stop(): void;
}

interface Props {
  /** "youtube", "none", or any other for a file or stream. */
  videoType?: string | undefined;
  /** Address of the file; of a YouTube video its id. */
  uri?: string | undefined;
  /** Whose still shows while nothing plays. */
  media?: MediaRecord | undefined;
  /** Shows in place of the still. */
  videoPreview?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** How it starts. With `onChangeState` the owner alone pauses the video and lets it go on. */
  paused?: boolean;
  onChangeState?: (change: Partial<VideoState>) => void;
  playInBackground?: boolean;
  /** On Android a YouTube video opens above the app. */
  preventYoutubeRender?: boolean;
  showOnStart?: boolean;
  /** Goes to full screen when it starts, and stops when it comes back. */
  playWithFullScreen?: boolean;
  showStartButton?: boolean;
  controlTimeout?: number;
  /** For the usage statistics: one of `EVENT_FROM`. */
  eventFrom?: string;
  ref?: Ref<VideoInlineHandle>;
}

/** A video in its place on a page: first a still with a play button, then the player, which can fill the screen. */
export function VideoInline({
  videoType = 'none',
  uri,
  media,
  videoPreview,
  style,
  paused = true,
  onChangeState,
  playInBackground,
  preventYoutubeRender = false,
  showOnStart,
  playWithFullScreen = false,
  showStartButton = true,
  controlTimeout,
  eventFrom = '',
  ref,
}: Props) {
  const dispatch = useDispatch();
  const player = useRef<VideoHandle>(null);
  const youTubePlayer = useRef<YouTubeHandle>(null);
  /** Seconds. A player that is made anew for the full screen goes on from there. */
  const position = useRef(0);
  const [hasPlayer, setHasPlayer] = useState(false);
  const [hasLightbox, setHasLightbox] = useState(false);
  const [state, setState] = useState({ paused, ended: paused, error: false, fullScreen: false });
  if (onChangeState && paused !== state.paused) setState({ ...state, paused, ended: paused && state.ended });

  // Large videos turn with the phone.
  const { isCovered } = useContext(ScreenContext);
  const isTurning = (state.fullScreen || hasLightbox) && !isCovered;
  useEffect(() => {
    if (!isTurning) return;
    orientation.unlock();
    return () => orientation.lock('PORTRAIT');
  }, [isTurning]);

  const isYouTube = videoType === 'youtube';
  const isEmbedded = !(os === 'android' && isYouTube && preventYoutubeRender);
  const isInPlace = os === 'ios' || isYouTube || !state.fullScreen;
  const hasVideo = Boolean(uri) && videoType !== 'none';
  const isAtRest = !hasPlayer || (state.paused && state.ended);

  // The owner's pauses reach the phone's other apps as well.
  const heardPaused = useRef(paused);
  const isOwned = onChangeState !== undefined;
  useEffect(() => {
    if (!isOwned || heardPaused.current === paused) return;
    heardPaused.current = paused;
    if (!hasPlayer) return;
    if (paused) audioSession.setActive(false);
    else audioSession.setActive(true, true);
  }, [isOwned, paused, hasPlayer]);
  useEffect(() => (hasPlayer ? () => audioSession.setActive(false) : undefined), [hasPlayer]);

  const change = (next: Partial<VideoState>) => {
    onChangeState?.(next);
    setState((old) => ({ ...old, ...next, paused: isOwned ? old.paused : (next.paused ?? old.paused) }));
  };
  const rewind = () => {
    position.current = 0;
    player.current?.seek(0);
    youTubePlayer.current?.seek(0);
  };
  const stop = () => {
    change({ paused: true, ended: true, currentTime: 0 });
    rewind();
    audioSession.setActive(false);
  };
  useImperativeHandle(ref, () => ({ stop }));

  const onPlay = () => {
    dispatch(videoPlayed({ eventFrom, videoType, videoID: uri }));
    audioSession.setActive(true, !isYouTube);
    change({ paused: false, ended: false });
  };
  const onPause = () => {
    change({ paused: true });
    audioSession.setActive(false);
  };
  const leaveFullScreen = () => {
    change({ fullScreen: false });
    if (playWithFullScreen) stop();
  };
  const onError = () => {
    // Else the phone would be left with an empty screen.
    if (state.fullScreen) leaveFullScreen();
    change({ paused: true, ended: true, error: true });
    audioSession.setActive(false);
  };
  const enterFullScreen = () => {
    if (os === 'ios') player.current?.presentFullScreen();
    change({ fullScreen: true });
  };
  /** To the owner it is a full screen: what runs below it waits. */
  const showLightbox = (isShown: boolean) => {
    onChangeState?.({ fullScreen: isShown });
    setHasLightbox(isShown);
  };
  const start = () => {
    if (!isEmbedded) return showLightbox(true);
    setHasPlayer(true);
    rewind();
    onPlay();
    if (playWithFullScreen) enterFullScreen();
  };
  useBackButton(leaveFullScreen, !isInPlace);

  /** When the player moves to the full screen or back, the old one goes after the new one has come. */
  const keepPlayer = (handle: VideoHandle | null) => {
    player.current = handle ?? player.current;
  };
  const keepPosition = (seconds: number) => {
    position.current = seconds;
  };
  const shared = { paused: state.paused, onPlay, onPause, onEnd: stop, onError, style: StyleSheet.absoluteFill };
  const buildPlayer = (address: string) =>
    isYouTube ? (
      <YouTube
        {...shared}
        paused={state.paused || isCovered}
        ref={youTubePlayer}
        videoId={address}
        onFullScreenChange={(fullScreen) => change({ fullScreen })}
      />
    ) : (
      <VideoPlayer
        {...shared}
        ref={keepPlayer}
        uri={address}
        playInBackground={playInBackground}
        // Below the still there is nothing to control.
        hasControls={!isAtRest || !isInPlace}
        showOnStart={showOnStart}
        controlTimeout={controlTimeout}
        onLoad={() => {
          player.current?.seek(position.current);
          // It was asked for before the player stood.
          if (state.fullScreen && os === 'ios') player.current?.presentFullScreen();
        }}
        onProgress={keepPosition}
        onSeek={keepPosition}
        isFullScreen={state.fullScreen}
        onFullScreen={state.fullScreen ? leaveFullScreen : enterFullScreen}
        onFullScreenClosed={leaveFullScreen}
      />
    );
  const content = hasPlayer && hasVideo && uri && isEmbedded ? buildPlayer(uri) : null;
  return (
    <View style={[styles.frame, style ?? { width: '100%', height: isTablet() ? 430 : 200 }]}>
      {isInPlace ? (
        content
      ) : (
        <Portal>
          <Layer aria-label="Video" style={styles.page}>
            {content}
          </Layer>
        </Portal>
      )}
      {(!hasVideo || state.error || isAtRest || !isEmbedded) &&
        (videoPreview ?? <VideoThumbnail source={buildSource(media, 'hd')} />)}
      {hasVideo && (!isEmbedded || (isAtRest && !state.error && showStartButton)) && (
        <IconButton
          label="Play video"
          icon={isYouTube ? videoInlineImages.youtubePlay : videoInlineImages.play}
          onPress={start}
          style={styles.play}
        />
      )}
      {hasLightbox && uri && <YouTubeLightbox videoId={uri} onClose={() => showLightbox(false)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden', backgroundColor: colors.black },
  page: { ...StyleSheet.absoluteFill, backgroundColor: colors.black },
  play: { width: 62, height: 62 },
});
