import { useEffect, useEffectEvent } from 'react';
import { Animated, Easing, StyleSheet, View, type ColorValue } from 'react-native';
import { SvgXml } from 'react-native-svg';
import { timing, useAnimatedValue } from '@/ui/components/animate';
import { summaryLayout } from './layout';

const SIZE = summaryLayout.CIRCLE_SIZE;
const BADGE = 0.6 * SIZE;

interface Props {
  /** Both sides as SVG texts. */
  source: { front: string; back: string };
  backgroundColor?: ColorValue;
  onAnimationFinish: () => void;
}

/** A badge falls into its circle and turns once around itself. */
export function RotatingBadge({ source, backgroundColor, onAnimationFinish }: Props) {
  const drop = useAnimatedValue(0);
  const flip = useAnimatedValue(0);
  const end = useEffectEvent(onAnimationFinish);
  useEffect(() => {
    const fall = Animated.sequence([timing(drop, 1, 200), timing(flip, 1, 800, Easing.linear)]);
    fall.start(({ finished }) => {
      if (finished) end();
    });
    return () => fall.stop();
  }, [drop, flip]);

  const place = {
    scale: flip.interpolate({ inputRange: [0, 1], outputRange: [0.33, 1] }),
    translateY: Animated.add(drop, flip).interpolate({
      inputRange: [0, 1, 1.5],
      outputRange: [-SIZE - BADGE, BADGE, 0],
      extrapolate: 'clamp',
    }),
  };
  const turned = (from: number, opacity: [atEnds: number, between: number]) => ({
    opacity: flip.interpolate({
      inputRange: [0, 0.24, 0.25, 0.74, 0.75, 1],
      outputRange: [opacity[0], opacity[0], opacity[1], opacity[1], opacity[0], opacity[0]],
    }),
    transform: [
      { perspective: 300 },
      { scale: place.scale },
      { translateY: place.translateY },
      { rotateY: flip.interpolate({ inputRange: [0, 1], outputRange: [`${from}deg`, `${from + 360}deg`] }) },
    ],
  });
  return (
    <View style={[styles.backing, { backgroundColor }]}>
      <Animated.View style={[styles.face, turned(0, [1, 0])]}>
        <SvgXml xml={source.front} width={BADGE} height={BADGE} />
      </Animated.View>
      <Animated.View style={[styles.face, turned(180, [0, 1])]}>
        <SvgXml xml={source.back} width={BADGE} height={BADGE} />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  backing: { width: SIZE, height: SIZE, borderRadius: SIZE / 2, overflow: 'hidden' },
  face: { position: 'absolute', top: (SIZE - BADGE) / 2, left: (SIZE - BADGE) / 2 },
});
