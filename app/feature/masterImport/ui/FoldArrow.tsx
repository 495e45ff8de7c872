import { useEffect } from 'react';
import { Animated } from 'react-native';
import { timing, useAnimatedValue } from '@/ui/components/animate';

/** Points down, and up while its branch is open. */
export function FoldArrow({ isOpen }: { isOpen: boolean }) {
  const turn = useAnimatedValue(isOpen ? 1 : 0);
  useEffect(() => timing(turn, isOpen ? 1 : 0, 200).start(), [turn, isOpen]);
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '180deg'] });
  return (
    <Animated.Image
      source={require('@/feature/exercises/ui/images/expand_arrow.png')}
      style={{ width: 16, height: 16, transform: [{ rotate }] }}
    />
  );
}
