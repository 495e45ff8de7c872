import { Image, StyleSheet, View, type ImageSourcePropType, type StyleProp, type TextStyle } from 'react-native';
import { imageTable } from '../../media/imageTable';
import { colors } from '../../theme/colors';
import { useTheme } from '../../theme/theme';
import { Label } from '../Label';
import { FINGER, Touchable } from '../Touchable';

const paginationImages = imageTable({
  backArrow: require('./images/backArrow.png'),
  forwardArrow: require('./images/forwardArrow.png'),
});

interface Props {
  title?: string;
  textStyle?: StyleProp<TextStyle>;
  disableInteractionLeft?: boolean;
  disableInteractionRight?: boolean;
  onPressLeft?: () => void;
  onPressRight?: () => void;
}

/** Pages through the periods of a graph or calendar. */
export const PaginationControl = ({
  title = '',
  textStyle,
  disableInteractionLeft = false,
  disableInteractionRight = false,
  onPressLeft,
  onPressRight,
}: Props) => (
  <View style={styles.bar}>
    <Arrow label="Previous" icon={paginationImages.backArrow} disabled={disableInteractionLeft} onPress={onPressLeft} />
    <Label numberOfLines={1} style={[styles.title, textStyle]}>
      {title}
    </Label>
    <Arrow
      label="Next"
      icon={paginationImages.forwardArrow}
      disabled={disableInteractionRight}
      onPress={onPressRight}
    />
  </View>
);

interface ArrowProps {
  label: string;
  icon: ImageSourcePropType;
  disabled: boolean;
  onPress: (() => void) | undefined;
}

function Arrow({ label, icon, disabled, onPress }: ArrowProps) {
  const { disabledColor } = useTheme().buttons.link.text;
  return (
    <Touchable accessibilityLabel={label} disabled={disabled} onPress={() => onPress?.()} style={styles.touch}>
      <Image source={icon} resizeMode="contain" tintColor={disabled ? disabledColor : undefined} style={styles.arrow} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    backgroundColor: colors.white,
  },
  title: { flexShrink: 1, fontSize: 17, lineHeight: 22, color: colors.dark },
  touch: { width: FINGER, alignItems: 'center' },
  arrow: { width: 27, height: 54 },
});
