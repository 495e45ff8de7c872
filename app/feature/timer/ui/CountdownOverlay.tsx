import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import { isTablet } from '@/core/appState';
import { timing, useAnimatedValue } from '@/ui/components/animate';
import { Label } from '@/ui/components/Label';
import { AnimatedVisibility, fade } from '@/ui/components/motion/AnimatedVisibility';
import { NumberLabel } from '@/ui/components/texts';
import { textToSpeech } from '@/ui/media/textToSpeech';
import { colors } from '@/ui/theme/colors';

/** Milliseconds in which the voice gets ready. */
const FIRST_PAUSE = 100;

interface Props {
  /** Seconds. */
  duration: number;
  /** Shown and said after the numbers. */
  startText: string;
  handleCloseOverlay: () => void;
}

/** Counts down over its parent, aloud, before something starts. */
export function CountdownOverlay({ duration, startText, handleCloseOverlay }: Props) {
  const [count, setCount] = useState(duration);
  const growth = useAnimatedValue(0);
  const text = count > 0 ? String(count) : startText;
  const goOn = useEffectEvent(() => (count > 0 ? setCount(count - 1) : handleCloseOverlay()));
  useEffect(() => textToSpeech.initTts(), []);
  useEffect(() => {
    const begin = setTimeout(
      () => {
        textToSpeech.readText(text);
        growth.setValue(0);
        timing(growth, 1, 1000, Easing.out(Easing.cubic)).start(({ finished }) => {
          if (finished) goOn();
        });
      },
      count === duration ? FIRST_PAUSE : 0,
    );
    return () => {
      clearTimeout(begin);
      growth.stopAnimation();
    };
  }, [count, duration, text, growth]);
  const scale = growth.interpolate({ inputRange: [0, 1], outputRange: [0.01, 1] });
  return (
    <AnimatedVisibility visible styleBuilder={fade} style={styles.cover}>
      <Animated.View aria-live="assertive" style={{ opacity: growth, transform: [{ scale }] }}>
        {count > 0 ? (
          <NumberLabel style={[styles.text, styles.number]}>{text}</NumberLabel>
        ) : (
          <Label numberOfLines={1} fontWeight="bold" style={[styles.text, styles.start]}>
            {text}
          </Label>
        )}
      </Animated.View>
    </AnimatedVisibility>
  );
}

const isLarge = isTablet();
const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.countDownOverlayColor,
    pointerEvents: 'auto',
  },
  text: { textAlign: 'center', color: colors.white },
  number: { fontSize: isLarge ? 500 : 286 },
  start: { fontSize: isLarge ? 200 : 80 },
});
