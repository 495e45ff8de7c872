import { useWindowDimensions, type GestureResponderEvent, type ViewProps } from 'react-native';
import { useFingerWay } from '@/ui/components/useFingerWay';

/** So far a finger moves before a touch counts as a swipe, in points. */
const SLOP = 10;

/** To be spread on the view that is swiped. Its rows can still be touched and scrolled. */
export function useSwipeRight(onSwipe: () => void): ViewProps {
  const { width } = useWindowDimensions();
  const { begin, wayOf } = useFingerWay();
  const isSwipe = (event: GestureResponderEvent, distance: number) => {
    const { x, y } = wayOf(event);
    return x >= distance && x > Math.abs(y);
  };
  return {
    onStartShouldSetResponderCapture: begin,
    onMoveShouldSetResponderCapture: (event) => isSwipe(event, SLOP),
    onResponderTerminationRequest: () => false,
    onResponderRelease: (event) => {
      if (isSwipe(event, width / 5)) onSwipe();
    },
  };
}
