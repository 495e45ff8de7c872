import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type FlashMode = 'on' | 'off' | 'auto';

export interface CapturedFile {
  uri: string;
  /** The same file as a plain path. */
  path: string;
  /** In bytes. */
  size: number;
  /** Of a photo, in pixels. */
  width?: number;
  height?: number;
}

export interface CameraHandle {
  /** Upright, and made as wide as that many pixels. */
  takePicture(width: number): Promise<CapturedFile>;
  /** Ends when it is stopped, or by itself after so many seconds. */
  record(maxDuration: number): Promise<CapturedFile>;
  stopRecording(): void;
}

export interface CameraProps {
  mode: 'photo' | 'video';
  isFront: boolean;
  flash: FlashMode;
  /** Of videos, such as "480p"; without it the camera's own. */
  quality?: string | undefined;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<CameraHandle>;
}
