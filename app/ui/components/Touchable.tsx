import type { ReactNode, Ref } from 'react';
import { Pressable, type PressableProps, type StyleProp, type View, type ViewStyle } from 'react-native';
import { hasInk } from '@/platform/os';

interface Props extends Omit<PressableProps, 'children' | 'style'> {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  rippleColor?: string;
  ref?: Ref<View>;
}

const PRESSED = { opacity: 0.6 };

/** Room around a text or picture that is smaller than a finger. */
export const TOUCH_MARGIN = { top: 14, bottom: 14, left: 8, right: 8 };

/** What is pressed answers in the system's own way: it fades on iOS, ink spreads on Android. */
export const Touchable = ({ style, rippleColor = 'rgba(18, 37, 45, 0.12)', ...rest }: Props) => (
  <Pressable
    role="button"
    {...rest}
    android_ripple={{ color: rippleColor }}
    style={({ pressed }) => [style, pressed && !hasInk && PRESSED]}
  />
);
