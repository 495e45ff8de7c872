import { useRef, useState, type ReactNode } from 'react';
import { Animated, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import {
  GestureHandlerRootView,
  PanGestureHandler,
  PinchGestureHandler,
  State,
  type PanGestureHandlerStateChangeEvent,
  type PinchGestureHandlerStateChangeEvent,
} from 'react-native-gesture-handler';
import { hasNativeDriver } from '@/platform/animation';
import { useAnimatedValue } from '../components/animate';
import { colors } from '../theme/colors';

interface Props {
  style?: StyleProp<ViewStyle>;
  /** After each pinch. An enlarged picture needs the drags that else belong to a carousel around it. */
  onScale?: (isEnlarged: boolean) => void;
  children: ReactNode;
}

const driver = { useNativeDriver: hasNativeDriver };

/** Two fingers enlarge its child, and one then drags it around. Made smaller than it was, it returns to its place. */
export function PinchZoomView({ style, onScale, children }: Props) {
  const [isEnlarged, setEnlarged] = useState(false);
  const pinch = useRef<PinchGestureHandler>(null);
  const drag = useRef<PanGestureHandler>(null);
  /** What the finished gestures have come to; `factor` and `move` are those of the gesture under way. */
  const rest = useRef({ scale: 1, x: 0, y: 0 });
  const scale = useAnimatedValue(1);
  const factor = useAnimatedValue(1);
  const [x, y] = [useAnimatedValue(0), useAnimatedValue(0)];
  const [moveX, moveY] = [useAnimatedValue(0), useAnimatedValue(0)];

  const settle = (next: Partial<typeof rest.current>) => {
    Object.assign(rest.current, next);
    scale.setValue(rest.current.scale);
    x.setValue(rest.current.x);
    y.setValue(rest.current.y);
  };
  const onPinched = ({ nativeEvent }: PinchGestureHandlerStateChangeEvent) => {
    if (nativeEvent.oldState !== State.ACTIVE) return;
    const reached = rest.current.scale * nativeEvent.scale;
    factor.setValue(1);
    settle(reached < 1 ? { scale: 1, x: 0, y: 0 } : { scale: reached });
    setEnlarged(reached > 1);
    onScale?.(reached > 1);
  };
  const onDragged = ({ nativeEvent }: PanGestureHandlerStateChangeEvent) => {
    if (nativeEvent.oldState !== State.ACTIVE) return;
    moveX.setValue(0);
    moveY.setValue(0);
    settle({ x: rest.current.x + nativeEvent.translationX, y: rest.current.y + nativeEvent.translationY });
  };
  const transform = [
    { translateX: Animated.add(x, moveX) },
    { translateY: Animated.add(y, moveY) },
    { scale: Animated.multiply(scale, factor) },
  ];
  return (
    <GestureHandlerRootView style={styles.page}>
      <PanGestureHandler
        ref={drag}
        enabled={isEnlarged}
        simultaneousHandlers={pinch}
        onGestureEvent={Animated.event([{ nativeEvent: { translationX: moveX, translationY: moveY } }], driver)}
        onHandlerStateChange={onDragged}
      >
        <Animated.View style={styles.page}>
          <PinchGestureHandler
            ref={pinch}
            simultaneousHandlers={drag}
            onGestureEvent={Animated.event([{ nativeEvent: { scale: factor } }], driver)}
            onHandlerStateChange={onPinched}
          >
            <Animated.View style={[styles.layer, style, { transform }]}>{children}</Animated.View>
          </PinchGestureHandler>
        </Animated.View>
      </PanGestureHandler>
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  layer: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: colors.black,
  },
});
