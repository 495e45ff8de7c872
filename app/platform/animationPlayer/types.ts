import type { StyleProp, ViewStyle } from 'react-native';

/** A vector animation in the JSON form that animation tools export; `app/assets/animations` holds the app's own. */
export interface AnimationDocument {
  v: string;
  fr: number;
  ip: number;
  op: number;
  w: number;
  h: number;
  assets: unknown[];
  layers: unknown[];
}

export interface AnimationPlayerProps {
  source: AnimationDocument;
  /** First and last frame to play; the whole animation when absent. Another pair plays at once. */
  segment?: readonly [number, number] | undefined;
  /** On by default. */
  loop?: boolean;
  /** Never called while it loops. */
  onEnd?: () => void;
  style?: StyleProp<ViewStyle>;
}
