import { useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';

/** How far a finger has moved since it touched, in points. `begin` hears of each touch and claims none. */
export function useFingerWay() {
  const start = useRef({ x: 0, y: 0 });
  return {
    begin: ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent): boolean => {
      start.current = { x: pageX, y: pageY };
      return false;
    },
    wayOf: ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => ({
      x: pageX - start.current.x,
      y: pageY - start.current.y,
    }),
  };
}
