import type { ColorValue, ImageSourcePropType, ImageStyle, StyleProp } from 'react-native';

export interface IconProps {
  /** One of the app's own pictures, by `require`. Only its form counts. */
  source: ImageSourcePropType;
  color: ColorValue | undefined;
  style: StyleProp<ImageStyle>;
}
