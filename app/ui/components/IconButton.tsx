import { Image, type ImageSourcePropType, type ImageStyle, type Insets, type StyleProp } from 'react-native';
import { Touchable } from './Touchable';

interface Props {
  /** What assistive tools read out. */
  label: string;
  icon: ImageSourcePropType;
  onPress?: (() => void) | undefined;
  /** Of the picture. */
  style?: StyleProp<ImageStyle>;
  hitSlop?: Insets;
}

export const IconButton = ({ label, icon, onPress, style, hitSlop }: Props) => (
  <Touchable aria-label={label} onPress={onPress} hitSlop={hitSlop}>
    <Image source={icon} style={style} />
  </Touchable>
);
