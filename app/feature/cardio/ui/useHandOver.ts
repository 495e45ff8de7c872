import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { HIT_SLOP } from '@/navigation/bar/items';
import { useFocusEvents } from '@/navigation/focusEvents';
import { timing, useAnimatedValue } from '@/ui/components/animate';

const DURATION = 300;

/**
 * The bar of one screen turns into that of the next before the screens change places: "Save" slides in, the title fades.
 * It turns back when the screen is seen again.
 */
export function useHandOver() {
  const progress = useAnimatedValue(0);
  const [width, setWidth] = useState(0);
  /** "Save" takes room only then: the title needs it before. */
  const [isTurning, setTurning] = useState(false);
  useFocusEvents(({ type }) => {
    if (type === 'willFocus') timing(progress, 0, DURATION).start(({ finished }) => finished && setTurning(false));
  });
  return {
    /** Begins the change; `go` then opens the next screen without a transition. */
    handOver: (go: () => void) => {
      setTurning(true);
      timing(progress, 1, DURATION).start(({ finished }) => {
        if (finished) go();
      });
    },
    isTurning,
    onLayoutOfSave: ({ nativeEvent: { layout } }: LayoutChangeEvent) => setWidth(layout.width),
    title: { opacity: progress.interpolate({ inputRange: [0, 1], outputRange: [1, 0] }) },
    items: isTurning && {
      transform: [{ translateX: progress.interpolate({ inputRange: [0, 1], outputRange: [width + 2 * HIT_SLOP, 0] }) }],
    },
  };
}
