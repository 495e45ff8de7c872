import { Image, StyleSheet, type ImageSourcePropType, type ImageStyle, type StyleProp } from 'react-native';
import { colors } from '../theme/colors';
import { Touchable } from './Touchable';

interface Props {
  /** What assistive tools read out. */
  label: string;
  icon: ImageSourcePropType;
  onPress?: (() => void) | undefined;
  /** Over photos and videos of any colour, a dark disc keeps a white icon readable. */
  isOnPhoto?: boolean;
  /** Of the icon, when not its own. */
  color?: string;
  /** Of the icon. */
  style?: StyleProp<ImageStyle>;
}

/** Makes a small picture as large as a finger, in points. */
const HIT_SLOP = 12;

export const IconButton = ({ label, icon, onPress, isOnPhoto = false, color, style }: Props) => (
  <Touchable aria-label={label} onPress={onPress} hitSlop={HIT_SLOP} style={isOnPhoto && styles.disc}>
    <Image source={icon} tintColor={color} style={style} />
  </Touchable>
);

const styles = StyleSheet.create({
  disc: { padding: 5, borderRadius: 22, backgroundColor: colors.photoWithOpacity },
});
