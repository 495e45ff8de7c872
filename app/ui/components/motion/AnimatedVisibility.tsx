import type { ReactNode } from 'react';
import { Animated, Dimensions, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { useVisibility } from './useVisibility';

type AnimatedStyle = Animated.WithAnimatedValue<ViewStyle>;
/** From a value between 0 (hidden) and 1 (shown) to a style. */
export type StyleBuilder = (shown: Animated.Value) => AnimatedStyle | undefined;

const between = (shown: Animated.Value, hiddenValue: number, shownValue: number) =>
  shown.interpolate({ inputRange: [0, 1], outputRange: [hiddenValue, shownValue] });

export const fade: StyleBuilder = (shown) => ({ opacity: shown });
/** Not from 0: Android draws nothing of a view that it once saw without a size. */
export const scale: StyleBuilder = (shown) => ({ transform: [{ scale: between(shown, 0.0001, 1) }] });
export const zoom: StyleBuilder = (shown) => ({ opacity: shown, transform: [{ scale: between(shown, 0.5, 1) }] });
export const slideUp: StyleBuilder = (shown) => ({
  transform: [{ translateY: between(shown, Dimensions.get('window').height, 0) }],
});

interface Props {
  visible?: boolean;
  duration?: number;
  style?: StyleProp<ViewStyle>;
  styleBuilder?: StyleBuilder;
  children?: ReactNode;
}

/** Its content is mounted only while it shows, from the begin of the way in to the end of the way out. */
export function AnimatedVisibility({ visible = false, duration = 250, style, styleBuilder, children }: Props) {
  const { shown, isMounted } = useVisibility(visible, duration);
  if (!isMounted) return null;
  return <Animated.View style={[styles.stage, style, styleBuilder?.(shown)]}>{children}</Animated.View>;
}

// Browsers know "box-none" only from a style sheet.
const styles = StyleSheet.create({ stage: { pointerEvents: 'box-none' } });
