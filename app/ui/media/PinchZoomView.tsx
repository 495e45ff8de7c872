import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { Animated, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { Gesture, GestureDetector, GestureHandlerRootView, State } from 'react-native-gesture-handler';
import { useAnimatedValue } from '../components/animate';
import { colors } from '../theme/colors';

interface Props {
  style?: StyleProp<ViewStyle>;
  /**
   * When a pinch may begin, after it, and when an enlarged picture goes. It needs the drags that else belong to a
   * carousel around it.
   */
  onScale?: (isEnlarged: boolean) => void;
  children: ReactNode;
}

const START = { scale: 1, x: 0, y: 0 };

/** Two fingers enlarge its child, and one then drags it around. Made smaller than it was, it returns to its place. */
export function PinchZoomView({ style, onScale, children }: Props) {
  /** Where the finished gestures have left it. */
  const [rest, setRest] = useState(START);
  const [scale, x, y] = [useAnimatedValue(START.scale), useAnimatedValue(START.x), useAnimatedValue(START.y)];

  // Not when a pinch ends: one of its fingers may stay a little longer, and still move the picture.
  useEffect(() => {
    if (rest.scale > 1) return;
    scale.setValue(START.scale);
    for (const place of [x, y]) place.setValue(0);
  }, [rest, scale, x, y]);

  const leave = useEffectEvent(() => rest.scale > 1 && onScale?.(false));
  useEffect(() => () => void leave(), []);

  const pinch = Gesture.Pinch()
    .runOnJS(true)
    // On Android a carousel would take the fingers long before they count as a pinch.
    .onTouchesDown(({ numberOfTouches }) => numberOfTouches > 1 && onScale?.(true))
    .onFinalize(({ oldState }) => oldState !== State.ACTIVE && onScale?.(rest.scale > 1))
    .onUpdate((event) => scale.setValue(rest.scale * event.scale))
    .onEnd((event) => {
      const reached = rest.scale * event.scale;
      // A drag may have ended in the same moment: each keeps what the other one has reached.
      setRest((now) => (reached > 1 ? { ...now, scale: reached } : { ...START }));
      onScale?.(reached > 1);
    });
  const drag = Gesture.Pan()
    .runOnJS(true)
    .enabled(rest.scale > 1)
    .onUpdate(({ translationX, translationY }) => {
      x.setValue(rest.x + translationX);
      y.setValue(rest.y + translationY);
    })
    .onEnd(({ translationX, translationY }) =>
      setRest((now) => (now.scale > 1 ? { ...now, x: rest.x + translationX, y: rest.y + translationY } : { ...START })),
    );
  return (
    <GestureHandlerRootView style={styles.page}>
      {/* Browsers leave one finger to the carousel until the picture is enlarged. */}
      <GestureDetector gesture={Gesture.Simultaneous(pinch, drag)} touchAction={rest.scale > 1 ? 'none' : 'pan-x'}>
        <Animated.View collapsable={false} style={styles.page}>
          <Animated.View
            style={[styles.layer, style, { transform: [{ translateX: x }, { translateY: y }, { scale }] }]}
          >
            {children}
          </Animated.View>
        </Animated.View>
      </GestureDetector>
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
