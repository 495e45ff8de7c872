import { useEffect, useEffectEvent, useState } from 'react';
import { Easing, StyleSheet, View } from 'react-native';
import { timing, useAnimatedValue } from '@/ui/components/animate';
import { AnimatedLabel } from '@/ui/components/Label';
import { colors } from '@/ui/theme/colors';

/** Counts the seconds down to 1, each of which grows and fades. */
export function SelfTimerCountdown({ duration, onFinish }: { duration: number; onFinish: () => void }) {
  const [count, setCount] = useState(duration);
  const progress = useAnimatedValue(0);
  const onSecond = useEffectEvent(() => {
    if (count > 1) setCount(count - 1);
    else onFinish();
  });
  useEffect(() => {
    progress.setValue(0);
    const second = timing(progress, 1, 1000, Easing.out(Easing.cubic));
    second.start(({ finished }) => finished && onSecond());
    return () => second.stop();
  }, [count, progress]);
  const opacity = progress.interpolate({ inputRange: [0, 0.3, 0.7, 1], outputRange: [0, 1, 1, 0] });
  const scale = progress.interpolate({ inputRange: [0, 0.3, 1], outputRange: [0.01, 1, 1.7] });
  return (
    <View role="timer" style={styles.cover}>
      <AnimatedLabel fontWeight="bold" style={[styles.count, { opacity, transform: [{ scale }] }]}>
        {String(count)}
      </AnimatedLabel>
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  count: { fontSize: 86, color: colors.white },
});
