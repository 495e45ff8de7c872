import { useState } from 'react';
import { Animated, Easing } from 'react-native';
import { hasNativeDriver } from '@/platform/animation';

export const useAnimatedValue = (initial: number) => useState(() => new Animated.Value(initial))[0];

const EASING: (value: number) => number = Easing.inOut(Easing.ease);

/** Runs from wherever the value stands; a new run replaces the one under way. */
export const timing = (value: Animated.Value, toValue: number, duration: number, easing = EASING) =>
  Animated.timing(value, { toValue, duration, easing, useNativeDriver: hasNativeDriver });

const leaving = new WeakSet<Animated.Value>();

/** Takes a sheet away, then does what was chosen. Of two quick touches the first counts: the second meets what slides by. */
export function slideOut(shown: Animated.Value, duration: number, then: () => void, easing = EASING): void {
  if (leaving.has(shown)) return;
  leaving.add(shown);
  timing(shown, 0, duration, easing).start(({ finished }) => {
    leaving.delete(shown);
    if (finished) then();
  });
}
