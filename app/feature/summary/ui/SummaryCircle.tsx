import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import { AnimationPlayer } from '@/platform/animationPlayer';
import { timing, useAnimatedValue } from '@/ui/components/animate';
import { AnimatedVisibility, fade } from '@/ui/components/motion/AnimatedVisibility';
import { NumberLabel } from '@/ui/components/texts';
import { colors } from '@/ui/theme/colors';
import type { SummaryModel } from '../model';
import { animationOf } from './animations';
import { fontSizeToFit, heightToFit, summaryLayout } from './layout';
import { RotatingBadge } from './RotatingBadge';
import { streakBadge } from './streakBadge';

const { BACKGROUND_HEIGHT, CIRCLE_SIZE, RATIO } = summaryLayout;

interface Props {
  mode: SummaryModel['mode'];
  summaryType: NonNullable<SummaryModel['summaryType']>;
  /** The coloured disc stands. */
  onCircleAnimated: () => void;
  onAnimationFinish: () => void;
  /** How far the summary is scrolled: over this distance the animation shrinks. */
  scroll?: { position: Animated.Value; distance: number };
  /** Over the animation. */
  children?: ReactNode;
}

/** A disc pops in at the top, and what there is to celebrate plays on it. */
export function SummaryCircle(props: Props) {
  const { mode, summaryType, onCircleAnimated, onAnimationFinish, scroll, children } = props;
  const { width } = useWindowDimensions();
  const size = 1.7 * width;
  const pop = useAnimatedValue(0);
  const [hasPopped, setPopped] = useState(false);
  const end = useEffectEvent(() => {
    setPopped(true);
    onCircleAnimated();
  });
  useEffect(() => {
    const animation = timing(pop, 1, 300);
    animation.start(({ finished }) => {
      if (finished) end();
    });
    return () => animation.stop();
  }, [pop]);

  const disc = {
    width: size,
    height: size,
    borderRadius: size / 2,
    left: (width - size) / 2,
    top: BACKGROUND_HEIGHT - size,
    backgroundColor: colors.summary.circle[mode],
    transform: [{ scale: pop.interpolate({ inputRange: [0, 0.5, 0.75, 1], outputRange: [0.01, 1, 0.8, 1] }) }],
  };
  const follow = (outputRange: [number, number]) =>
    scroll?.position.interpolate({ inputRange: [0, scroll.distance], outputRange, extrapolate: 'clamp' });
  const shrinking = scroll && {
    transform: [{ translateY: follow([0, scroll.distance])! }, { scale: follow([1, RATIO])! }],
  };
  return (
    <View style={styles.area}>
      <Animated.View style={[styles.disc, disc]} />
      {hasPopped && (
        <Animated.View style={[styles.animation, shrinking]}>
          {summaryType === 'milestoneStreak' ? (
            <RotatingBadge
              source={streakBadge}
              backgroundColor={colors.summary.innerCircle[mode]}
              onAnimationFinish={onAnimationFinish}
            />
          ) : (
            <AnimationPlayer
              source={animationOf(summaryType, mode)}
              loop={false}
              onEnd={onAnimationFinish}
              style={styles.animation}
            />
          )}
          {children}
        </Animated.View>
      )}
    </View>
  );
}

interface NumberProps extends Pick<SummaryModel, 'mode' | 'summaryType'> {
  number: number;
  visible: boolean;
}
/** Fades in on the animation: how many it were. */
export const SummaryNumber = ({ number, mode, summaryType, visible }: NumberProps) => (
  <AnimatedVisibility
    visible={visible}
    duration={700}
    styleBuilder={fade}
    style={[styles.number, { height: heightToFit(summaryType) }]}
  >
    <NumberLabel
      style={[styles.figures, { fontSize: fontSizeToFit(number, summaryType), color: colors.summary.number[mode] }]}
    >
      {String(number)}
    </NumberLabel>
  </AnimatedVisibility>
);

const styles = StyleSheet.create({
  area: { width: '100%', height: BACKGROUND_HEIGHT, alignItems: 'center', paddingTop: 88, overflow: 'hidden' },
  disc: { position: 'absolute' },
  animation: { width: CIRCLE_SIZE, height: CIRCLE_SIZE },
  number: { position: 'absolute', left: 0, right: 0, bottom: 0, alignItems: 'center', justifyContent: 'center' },
  figures: { letterSpacing: -2.5 },
});
