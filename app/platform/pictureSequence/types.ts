import type { ImageSourcePropType, ImageStyle, StyleProp } from 'react-native';

export interface PictureSequenceProps {
  frames: readonly ImageSourcePropType[];
  framesPerSecond: number;
  startFrame?: number;
  style: StyleProp<ImageStyle>;
}
