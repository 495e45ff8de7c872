import type { ViewProps } from 'react-native';
import { useFingerWay } from '../useFingerWay';

type Direction = 'left' | 'right' | 'up' | 'down';

/** Points. Less than that is a touch. */
const LEAST_WAY = 24;

/** To be spread on the view on which the finger moves. */
export function useSwipe(onSwipe: (direction: Direction) => void): ViewProps {
  const { begin, wayOf } = useFingerWay();
  return {
    onStartShouldSetResponderCapture: begin,
    onMoveShouldSetResponder(event) {
      const { x, y } = wayOf(event);
      return Math.max(Math.abs(x), Math.abs(y)) > LEAST_WAY;
    },
    onResponderRelease(event) {
      const { x, y } = wayOf(event);
      if (Math.abs(x) > Math.abs(y)) onSwipe(x > 0 ? 'right' : 'left');
      else onSwipe(y > 0 ? 'down' : 'up');
    },
  };
}
