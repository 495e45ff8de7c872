import { Animated, Easing, StyleSheet, type StyleProp, type TextStyle } from 'react-native';
import { Pressable } from '@/platform/pressable';
import { colors } from '../theme/colors';
import { useTheme } from '../theme/theme';
import { useAnimatedValue } from './animate';
import { AnimatedLabel } from './Label';
import { TOUCH_MARGIN } from './Touchable';

interface Props {
  text: string;
  onPress?: () => void;
  /** A colour in it never shows: the theme's link colour does. */
  style?: StyleProp<TextStyle>;
}

/** A text in the link colour. A press shows at once and fades back. */
export function LinkButton({ text, onPress, style }: Props) {
  const { color = colors.lightBlue, pressedColor = color } = useTheme().buttons.link.text;
  const pressed = useAnimatedValue(0);
  // Colours cannot be animated by the native driver.
  const fadeBack = () =>
    Animated.timing(pressed, { toValue: 0, duration: 150, easing: Easing.linear, useNativeDriver: false }).start();
  const { color: _, ...textStyle } = StyleSheet.flatten(style) ?? {};
  return (
    <Pressable
      role="button"
      hitSlop={TOUCH_MARGIN}
      onPress={() => onPress?.()}
      onPressIn={() => pressed.setValue(1)}
      onPressOut={fadeBack}
    >
      <AnimatedLabel
        style={[
          styles.text,
          { color: pressed.interpolate({ inputRange: [0, 1], outputRange: [color, pressedColor] }) },
          textStyle,
        ]}
      >
        {text}
      </AnimatedLabel>
    </Pressable>
  );
}

const styles = StyleSheet.create({ text: { fontSize: 16 } });
