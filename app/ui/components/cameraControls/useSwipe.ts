import { useRef } from 'react';
import type { GestureResponderEvent, ViewProps } from 'react-native';

export type Direction = 'left' | 'right' | 'up' | 'down';

/** Points. Less than that is a touch. */
const LEAST_WAY = 24;

/** To be spread on the view on which the finger moves. */
export function useSwipe(onSwipe: (direction: Direction) => void): ViewProps {
  const start = useRef({ x: 0, y: 0 });
  const wayOf = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => ({
    x: pageX - start.current.x,
    y: pageY - start.current.y,
  });
  return {
    onStartShouldSetResponderCapture({ nativeEvent: { pageX, pageY } }) {
      start.current = { x: pageX, y: pageY };
      return false;
    },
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
