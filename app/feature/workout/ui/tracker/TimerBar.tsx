import { useEffect, useEffectEvent, type ReactNode } from 'react';
import { Animated, StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAnimatedValue } from '@/ui/components/animate';
import { FadeView } from '@/ui/components/motion/FadeView';
import { NumberLabel } from '@/ui/components/texts';
import { useFingerWay } from '@/ui/components/useFingerWay';
import { colors } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/theme';

const HEIGHT = 54;
const SWIPE = 20;

interface Props {
  text: string;
  state: 'off' | 'on' | 'ended';
  /** It was swiped up. */
  onStop: () => void;
  onHidden: () => void;
  /** The bar of the screen, without room for a notch: that is here. */
  children: ReactNode;
}

/**
 * Slides in above the bar of the screen while a timer runs, and out in another colour when it has ended. A swipe up
 * over either stops the timer.
 */
export function TimerBar({ text, state, onStop, onHidden, children }: Props) {
  const { top } = useSafeAreaInsets();
  const { appBar } = useTheme();
  const height = useAnimatedValue(top);
  const hidden = useEffectEvent(onHidden);
  useEffect(() => {
    // Colours and heights cannot be animated by the native driver.
    const slide = Animated.timing(height, {
      toValue: state === 'on' ? HEIGHT + top : top,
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
  const ground = state === 'ended' ? colors.pink : colors.workoutTimerBackground;
  return (
    <View
      onStartShouldSetResponderCapture={begin}
      onMoveShouldSetResponder={(event) => {
        const { x, y } = wayOf(event);
        return state === 'on' && y < -SWIPE && -y > Math.abs(x);
      }}
      onResponderGrant={onStop}
    >
      <Animated.View style={{ height, backgroundColor: appBar.backgroundColor }}>
        <FadeView visible={state !== 'off'} style={[styles.panel, { backgroundColor: ground }]}>
          <StatusBar barStyle="light-content" backgroundColor={ground} />
          <View style={styles.content}>
            <NumberLabel role="timer" style={styles.time}>
              {text}
            </NumberLabel>
          </View>
        </FadeView>
      </Animated.View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { ...StyleSheet.absoluteFill, overflow: 'hidden', justifyContent: 'flex-end' },
  content: { height: HEIGHT, alignItems: 'center', justifyContent: 'center' },
  time: { fontSize: 32, color: colors.white },
});
