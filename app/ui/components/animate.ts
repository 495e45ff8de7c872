import { useState } from 'react';
import { Animated, Easing } from 'react-native';
import { hasNativeDriver } from '@/platform/animation';

export const useAnimatedValue = (initial: number) => useState(() => new Animated.Value(initial))[0];

/** Runs from wherever the value stands; a new run replaces the one under way. */
export const timing = (
  value: Animated.Value,
  toValue: number,
  duration: number,
  easing: (value: number) => number = Easing.inOut(Easing.ease),
) => Animated.timing(value, { toValue, duration, easing, useNativeDriver: hasNativeDriver });
