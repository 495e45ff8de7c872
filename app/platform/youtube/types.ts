import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface YouTubeHandle {
  /** Seconds from the start. */
  seek(seconds: number): void;
}

/** What the player's page tells. */
export type YouTubeEvent = 'ready' | 'playing' | 'paused' | 'ended' | 'error' | 'fullScreen' | 'smallScreen';

export interface YouTubeProps {
  videoId: string;
  paused: boolean;
  /** Whoever started it, the user or `paused`. */
  onPlay?: () => void;
  onPause?: () => void;
  onEnd?: () => void;
  onError?: () => void;
  onFullScreenChange?: (isFullScreen: boolean) => void;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<YouTubeHandle> | undefined;
}
