import { useEffect, useState } from 'react';
import { Animated, type ViewProps } from 'react-native';
import { timing, useAnimatedValue } from '../animate';

interface Props extends ViewProps {
  visible?: boolean;
  duration?: number;
}

/** Fades its content in and out. What was visible from the start shows at once; what is hidden is not mounted. */
export function FadeView({ visible = false, duration = 500, style, children, ...rest }: Props) {
  const opacity = useAnimatedValue(visible ? 1 : 0);
  const [isMounted, setMounted] = useState(visible);
  if (visible && !isMounted) setMounted(true);
  useEffect(() => {
    timing(opacity, visible ? 1 : 0, duration).start(({ finished }) => {
      if (finished && !visible) setMounted(false);
    });
    // A new duration only counts for the next change.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [visible, opacity]);
  return (
    <Animated.View {...rest} style={[isMounted && style, { opacity }]}>
      {isMounted && children}
    </Animated.View>
  );
}
