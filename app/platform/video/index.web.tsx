import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { locate } from '../http';
import type { CastButtonProps, VideoProps } from './types';

/** Without a touch before it, a page may only play silently. */
async function play(video: HTMLVideoElement): Promise<void> {
  try {
    await video.play();
  } catch (error) {
    if (!(error instanceof DOMException) || error.name !== 'NotAllowedError') return;
    video.muted = true;
    await video.play().catch(() => undefined);
  }
}

export function Video({ uri, paused, isCropped, style, ref, ...events }: VideoProps) {
  const element = useRef<HTMLVideoElement>(null);
  useEffect(() => {
    if (paused) element.current?.pause();
    else if (element.current) void play(element.current);
  }, [uri, paused]);
  const onFullScreen = useEffectEvent(() => {
    if (!document.fullscreenElement) events.onFullScreenClosed?.();
  });
  useEffect(() => {
    const listener = () => onFullScreen();
    const video = element.current;
    video?.addEventListener('fullscreenchange', listener);
    return () => video?.removeEventListener('fullscreenchange', listener);
  }, []);
  useImperativeHandle(ref, () => ({
    seek(seconds) {
      if (element.current) element.current.currentTime = seconds;
    },
    presentFullScreen: () => void element.current?.requestFullscreen().catch(() => events.onFullScreenClosed?.()),
  }));
  const onPausedChange = ({ currentTarget: video }: { currentTarget: HTMLVideoElement }) => {
    if (document.fullscreenElement === video && !video.ended && video.paused !== paused)
      events.onPausedThere?.(video.paused);
  };
  return (
    <View style={style}>
      <video
        ref={element}
        src={locate(uri)}
        playsInline
        preload="auto"
        onLoadedMetadata={({ currentTarget: { duration, videoWidth: width, videoHeight: height } }) =>
          events.onLoad?.({ duration, width, height })
        }
        onTimeUpdate={({ currentTarget }) => events.onProgress?.(currentTarget.currentTime)}
        onWaiting={() => events.onWaiting?.(true)}
        onCanPlay={() => events.onWaiting?.(false)}
        onPlay={onPausedChange}
        onPause={onPausedChange}
        onEnded={events.onEnd}
        onError={events.onError}
        style={{ width: '100%', height: '100%', objectFit: isCropped ? 'cover' : 'contain' }}
      />
    </View>
  );
}

export const CastButton = (_props: CastButtonProps) => null;
