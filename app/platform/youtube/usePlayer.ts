import { useEffect, useEffectEvent, useImperativeHandle, useState } from 'react';
import type { YouTubeEvent, YouTubeProps } from './types';

export type Command = (name: 'play' | 'pause' | 'seek', seconds?: number) => void;

/** What phones and browsers share. Gives the listener for the page's events. */
export function usePlayer(
  { videoId, paused, ref, ...props }: YouTubeProps,
  command: Command,
): (event: YouTubeEvent) => void {
  /** Each video has a page of its own, which obeys only when it is ready. */
  const [readyVideo, setReadyVideo] = useState<string>();
  const isReady = readyVideo === videoId;
  const obey = useEffectEvent(() => command(paused ? 'pause' : 'play'));
  useEffect(() => {
    if (isReady) obey();
  }, [isReady, paused]);
  useImperativeHandle(ref, () => ({ seek: (seconds) => isReady && command('seek', seconds) }));
  const { onPlay, onPause, onEnd, onError, onFullScreenChange } = props;
  return (event) =>
    ({
      ready: () => setReadyVideo(videoId),
      playing: onPlay,
      paused: onPause,
      ended: onEnd,
      error: onError,
      fullScreen: () => onFullScreenChange?.(true),
      smallScreen: () => onFullScreenChange?.(false),
    })[event]?.();
}
