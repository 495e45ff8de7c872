import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect, useImperativeHandle, useRef } from 'react';
import { locate } from '../http';
import type { VideoProps } from './types';

/** The picture of a video, whole and without controls. It is heard with the phone's silent switch on, too. */
export function Video({
  uri,
  paused,
  playInBackground = false,
  onLoad,
  onProgress,
  onEnd,
  onError,
  onFullScreenClosed,
  style,
  ref,
}: VideoProps) {
  const view = useRef<VideoView>(null);
  const player = useVideoPlayer(locate(uri), (created) => {
    created.timeUpdateEventInterval = 0.25;
    created.staysActiveInBackground = playInBackground;
  });
  useEffect(() => {
    if (paused) player.pause();
    else player.play();
  }, [player, paused]);
  useEventListener(player, 'sourceLoad', ({ duration, availableVideoTracks: [track] }) =>
    onLoad?.({ duration, width: track?.size.width ?? 0, height: track?.size.height ?? 0 }),
  );
  useEventListener(player, 'timeUpdate', ({ currentTime }) => onProgress?.(currentTime));
  useEventListener(player, 'playToEnd', () => onEnd?.());
  useEventListener(player, 'statusChange', ({ status }) => {
    if (status === 'error') onError?.();
  });
  useImperativeHandle(ref, () => ({
    seek: (seconds) => player.seekBy(seconds - player.currentTime),
    presentFullScreen: () => void view.current?.enterFullscreen(),
  }));
  return (
    <VideoView
      ref={view}
      player={player}
      nativeControls={false}
      contentFit="contain"
      onFullscreenExit={() => onFullScreenClosed?.()}
      style={style}
    />
  );
}
