import type { ReactNode, Ref } from 'react';
import type { PressableProps, StyleProp, View, ViewStyle } from 'react-native';
import { hasInk } from '@/platform/os';
import { Pressable } from '@/platform/pressable';

interface Props extends Omit<PressableProps, 'children' | 'style'> {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  rippleColor?: string;
  ref?: Ref<View>;
}

const PRESSED = { opacity: 0.6 };

/** Rows cut off, or cover, what is drawn around their neighbours: the ring of the focus stands inside them. */
export const FOCUS_INSIDE = { outlineOffset: -2 };

/** Width and height of what a finger hits, in points. */
export const FINGER = 44;

/** Room around a text or picture that is smaller than a finger. */
export const TOUCH_MARGIN = { top: 14, bottom: 14, left: 10, right: 10 };

/** What is pressed answers in the system's own way: it fades on iOS, ink spreads on Android. */
export const Touchable = ({ style, rippleColor = 'rgba(18, 37, 45, 0.12)', ...rest }: Props) => (
  <Pressable
    role="button"
    {...rest}
    android_ripple={{ color: rippleColor }}
    style={({ pressed }) => [style, pressed && !hasInk && PRESSED]}
  />
);
