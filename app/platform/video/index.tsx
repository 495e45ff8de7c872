import { useEventListener } from 'expo';
import { useVideoPlayer, VideoAirPlayButton, VideoView } from 'expo-video';
import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { onAppStateChange } from '../appState';
import { playing } from '../audio/playing';
import { locate } from '../http';
import { os } from '../os';
import type { CastButtonProps, VideoProps } from './types';

/** The picture of a video, whole and without controls. It is heard with the phone's silent switch on, too. */
export function Video({ uri, paused, playInBackground = false, isCropped, style, ref, ...events }: VideoProps) {
  const view = useRef<VideoView>(null);
  /** The system's player shows its controls only when it may show them here, too. */
  const [isFullScreen, setFullScreen] = useState(false);
  const player = useVideoPlayer(locate(uri), (created) => {
    created.timeUpdateEventInterval = 0.25;
    created.staysActiveInBackground = playInBackground;
  });
  useEffect(() => {
    if (paused) return player.pause();
    player.play();
    playing.add(player);
    // The phone stops it when the app is left, and does not let it go on by itself.
    const stopListening = onAppStateChange((state) => {
      if (state === 'active') player.play();
    });
    return () => {
      playing.delete(player);
      stopListening();
    };
  }, [player, paused]);
  useEventListener(player, 'sourceLoad', ({ duration, availableVideoTracks: [track] }) =>
    events.onLoad?.({ duration, width: track?.size.width ?? 0, height: track?.size.height ?? 0 }),
  );
  useEventListener(player, 'timeUpdate', ({ currentTime }) => events.onProgress?.(currentTime));
  useEventListener(player, 'playToEnd', () => events.onEnd?.());
  useEventListener(player, 'isExternalPlaybackActiveChange', ({ isExternalPlaybackActive }) =>
    events.onCast?.(isExternalPlaybackActive),
  );
  useEventListener(player, 'playingChange', ({ isPlaying }) => {
    // A video that waits for the network is not paused.
    if (isFullScreen && player.status === 'readyToPlay' && isPlaying === paused) events.onPausedThere?.(!isPlaying);
    // iPhones stop a video while that player closes, and the view then starts it again by itself.
    if (!isFullScreen && isPlaying && paused) player.pause();
  });
  useEventListener(player, 'statusChange', ({ status }) => {
    if (status === 'error') events.onError?.();
    else if (status !== 'idle') events.onWaiting?.(status === 'loading');
  });
  useImperativeHandle(ref, () => ({
    seek: (seconds) => player.seekBy(seconds - player.currentTime),
    presentFullScreen: () => setFullScreen(true),
  }));
  const leaveFullScreen = () => {
    setFullScreen(false);
    events.onFullScreenClosed?.();
  };
  const onRefused = useEffectEvent(leaveFullScreen);
  useEffect(() => {
    if (isFullScreen) view.current?.enterFullscreen().catch(() => onRefused());
  }, [isFullScreen]);
  return (
    <VideoView
      ref={view}
      player={player}
      nativeControls={isFullScreen}
      contentFit={isCropped ? 'cover' : 'contain'}
      onFullscreenExit={leaveFullScreen}
      style={style}
    />
  );
}

export const CastButton = ({ color, style }: CastButtonProps) =>
  os === 'ios' ? <VideoAirPlayButton tint={color} activeTint={color} style={style} /> : null;
