import { Image, type ImageSourcePropType, type ImageStyle, type StyleProp } from 'react-native';
import { Touchable } from './Touchable';

interface Props {
  /** What assistive tools read out. */
  label: string;
  icon: ImageSourcePropType;
  onPress?: (() => void) | undefined;
  /** Of the picture. */
  style?: StyleProp<ImageStyle>;
}

/** Makes a small picture as large as a finger, in points. */
const HIT_SLOP = 12;

export const IconButton = ({ label, icon, onPress, style }: Props) => (
  <Touchable aria-label={label} onPress={onPress} hitSlop={HIT_SLOP}>
    <Image source={icon} style={style} />
  </Touchable>
);
