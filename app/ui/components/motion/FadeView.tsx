import { Animated, type ViewProps } from 'react-native';
import { useVisibility } from './useVisibility';

interface Props extends ViewProps {
  visible?: boolean;
  duration?: number;
}

/** Fades its content in and out. What was visible from the start shows at once; what is hidden is not mounted. */
export function FadeView({ visible = false, duration = 500, style, children, ...rest }: Props) {
  const { shown, isMounted } = useVisibility(visible, duration, visible ? 1 : 0);
  return (
    <Animated.View {...rest} style={[isMounted && style, { opacity: shown }]}>
      {isMounted && children}
    </Animated.View>
  );
}
