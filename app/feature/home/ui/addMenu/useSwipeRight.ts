import { useRef } from 'react';
import { useWindowDimensions, type GestureResponderEvent, type ViewProps } from 'react-native';

/** So far a finger moves before a touch counts as a swipe, in points. */
const SLOP = 10;

/** To be spread on the view that is swiped. Its rows can still be touched and scrolled. */
export function useSwipeRight(onSwipe: () => void): ViewProps {
  const { width } = useWindowDimensions();
  const start = useRef({ x: 0, y: 0 });
  const isSwipe = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent, distance: number) => {
    const moved = pageX - start.current.x;
    return moved >= distance && moved > Math.abs(pageY - start.current.y);
  };
  return {
    onStartShouldSetResponderCapture: ({ nativeEvent }) => {
      start.current = { x: nativeEvent.pageX, y: nativeEvent.pageY };
      return false;
    },
    onMoveShouldSetResponderCapture: (event) => isSwipe(event, SLOP),
    onResponderTerminationRequest: () => false,
    onResponderRelease: (event) => {
      if (isSwipe(event, width / 5)) onSwipe();
    },
  };
}
