import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, Dimensions, StyleSheet } from 'react-native';
import { timing, useAnimatedValue } from '@/ui/components/animate';
import { Label } from '@/ui/components/Label';
import { colors } from '@/ui/theme/colors';

const grow = (value: Animated.Value) => ({
  transform: [{ scale: value.interpolate({ inputRange: [0, 1], outputRange: [0.01, 1] }) }],
});

interface TitleProps {
  visible: boolean;
  title: string;
  subtitle?: string;
  onEndAnimation: () => void;
}
export function SummaryTitle({ visible, title, subtitle = '', onEndAnimation }: TitleProps) {
  const size = useAnimatedValue(0);
  const end = useEffectEvent(onEndAnimation);
  useEffect(() => {
    if (!visible) return;
    timing(size, 1, 300).start(({ finished }) => {
      if (finished) end();
    });
  }, [visible, size]);
  return (
    <Animated.View style={[styles.texts, grow(size)]}>
      <Label role="heading" fontWeight="bold" style={styles.title}>
        {title}
      </Label>
      {subtitle !== '' && <Label style={styles.subtitle}>{subtitle}</Label>}
    </Animated.View>
  );
}

interface CountProps {
  total: number;
  text: string;
  onEndAnimation: () => void;
}
/** Counts up to the total, swells and settles. */
export function SummaryCount({ total, text, onEndAnimation }: CountProps) {
  const count = useAnimatedValue(0);
  const size = useAnimatedValue(0);
  const [shown, setShown] = useState(0);
  const end = useEffectEvent(onEndAnimation);
  useEffect(() => {
    const listener = count.addListener(({ value }) => setShown(Math.floor(value)));
    const run = Animated.sequence([
      Animated.parallel([
        // Each frame writes another text: no work for the native driver.
        Animated.timing(count, { toValue: total, duration: Math.min(100 * total, 1500), useNativeDriver: false }),
        timing(size, 1, 300),
      ]),
      timing(size, 2, 1000),
    ]);
    run.start(({ finished }) => {
      if (finished) end();
    });
    return () => {
      run.stop();
      count.removeListener(listener);
    };
  }, [total, count, size]);
  const scale = size.interpolate({
    inputRange: [0, 1, 1.2, 1.5, 1.7, 2],
    outputRange: [0.001, 1, 1, 1.2, 1.2, 1],
  });
  return (
    <Animated.View style={[styles.count, { transform: [{ scale }] }]}>
      <Label numberOfLines={1} style={styles.countText}>{`${shown} ${text}`}</Label>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  texts: {
    alignSelf: 'stretch',
    alignItems: 'center',
    paddingTop: Dimensions.get('window').height > 700 ? 54 : 16,
    paddingBottom: 24,
  },
  title: {
    maxWidth: 340,
    marginHorizontal: 16,
    fontSize: 28,
    lineHeight: 36,
    textAlign: 'center',
    color: colors.summary.dark,
  },
  subtitle: {
    maxWidth: 264,
    marginTop: 8,
    fontSize: 17,
    lineHeight: 22,
    textAlign: 'center',
    color: colors.summary.light,
  },
  count: { alignSelf: 'stretch', alignItems: 'center', marginTop: 8, marginHorizontal: 16 },
  countText: { fontSize: 17, textAlign: 'center', color: colors.summary.light },
});
