import { useEffect, useEffectEvent } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAnimatedValue } from '@/ui/components/animate';
import { NumberLabel } from '@/ui/components/texts';
import { useFingerWay } from '@/ui/components/useFingerWay';
import { colors } from '@/ui/theme/colors';

const HEIGHT = 54;
const SWIPE = 20;

interface Props {
  text: string;
  state: 'off' | 'on' | 'ended';
  /** It was swiped up. */
  onStop: () => void;
  onHidden: () => void;
}

/** Slides in above the bar of the screen while a timer runs, and out in another colour when it has ended. */
export function TimerBar({ text, state, onStop, onHidden }: Props) {
  const { top } = useSafeAreaInsets();
  const height = useAnimatedValue(0);
  const hidden = useEffectEvent(onHidden);
  useEffect(() => {
    // Colours and heights cannot be animated by the native driver.
    const slide = Animated.timing(height, {
      toValue: state === 'on' ? HEIGHT + top : 0,
      duration: 250,
      delay: state === 'ended' ? 1000 : 0,
      useNativeDriver: false,
    });
    slide.start(({ finished }) => {
      if (finished && state === 'ended') hidden();
    });
    return () => slide.stop();
  }, [state, height, top]);
  const { begin, wayOf } = useFingerWay();
  return (
    <Animated.View
      onStartShouldSetResponderCapture={begin}
      onMoveShouldSetResponder={(event) => {
        const { x, y } = wayOf(event);
        return y < -SWIPE && -y > Math.abs(x);
      }}
      onResponderGrant={onStop}
      style={[styles.bar, { height, backgroundColor: state === 'ended' ? colors.pink : colors.workoutTimerBackground }]}
    >
      {state !== 'off' && (
        <View style={styles.content}>
          <NumberLabel role="timer" style={styles.time}>
            {text}
          </NumberLabel>
        </View>
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  bar: { overflow: 'hidden', justifyContent: 'flex-end' },
  content: { height: HEIGHT, alignItems: 'center', justifyContent: 'center' },
  time: { fontSize: 32, color: colors.white },
});
