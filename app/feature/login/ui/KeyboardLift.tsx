import type { ReactNode } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import { useAnimatedValue } from '../../../ui/components/animate';
import { KeyboardListener } from '../../../ui/components/keyboard/keyboard';

/** Rises with the keyboard, so that nothing of its content is covered. */
export function KeyboardLift({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) {
  const margin = useAnimatedValue(0);
  // A margin cannot be animated by the native driver.
  const lift = (toValue: number) => Animated.timing(margin, { toValue, duration: 250, useNativeDriver: false }).start();
  return (
    <Animated.View style={[style, { marginBottom: margin }]}>
      <KeyboardListener onShow={({ height }) => lift(height)} onHide={() => lift(0)} />
      {children}
    </Animated.View>
  );
}
