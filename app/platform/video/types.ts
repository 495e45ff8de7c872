import type { Ref } from 'react';
import type { ColorValue, StyleProp, ViewStyle } from 'react-native';

export interface VideoHandle {
  /** Seconds from the start. */
  seek(seconds: number): void;
  /** Shows the system's own player over the whole screen. */
  presentFullScreen(): void;
}

/** The system's button that chooses the screen on which videos are shown. Only iPhones have one. */
export interface CastButtonProps {
  color: ColorValue;
  style?: StyleProp<ViewStyle>;
}

export interface VideoProps {
  uri: string;
  paused: boolean;
  /** Goes on while the app is in the background. */
  playInBackground?: boolean;
  /** Fills its frame and is cut off at the edges. */
  isCropped?: boolean;
  /** Duration in seconds, size in pixels. */
  onLoad?: ((video: { duration: number; width: number; height: number }) => void) | undefined;
  /** It waits for more of the video, or has it again. */
  onWaiting?: ((isWaiting: boolean) => void) | undefined;
  /** Several times a second while it plays; seconds from the start. */
  onProgress?: ((seconds: number) => void) | undefined;
  onEnd?: (() => void) | undefined;
  /** It is shown on another screen, such as a TV, or here again. */
  onCast?: ((isCast: boolean) => void) | undefined;
  onError?: (() => void) | undefined;
  /** In the system's own full-screen player the user let it go on or stopped it. */
  onPausedThere?: ((paused: boolean) => void) | undefined;
  /** The system's own full-screen player was closed, or could not be shown. */
  onFullScreenClosed?: (() => void) | undefined;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<VideoHandle> | undefined;
}
