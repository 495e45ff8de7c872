import { useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { Pressable } from '@/platform/pressable';
import { colors } from '../../theme/colors';
import { timing, useAnimatedValue } from '../animate';

interface Props {
  isButtonActivated?: boolean;
  closeMenu: () => void;
}

const FADE = 350;
const DIMMED = 0.9;

/** Dims the screen under an open menu. Until it has faded out it catches every touch. */
export function MenuOverlay({ isButtonActivated = false, closeMenu }: Props) {
  const [isMounted, setMounted] = useState(isButtonActivated);
  const opacity = useAnimatedValue(isButtonActivated ? DIMMED : 0);
  const wasActivated = useRef(isButtonActivated);
  if (isButtonActivated && !isMounted) setMounted(true);
  useEffect(() => {
    if (wasActivated.current === isButtonActivated) return;
    wasActivated.current = isButtonActivated;
    timing(opacity, isButtonActivated ? DIMMED : 0.1, FADE).start(({ finished }) => {
      if (finished && !isButtonActivated) setMounted(false);
    });
  }, [isButtonActivated, opacity]);
  if (!isMounted) return null;
  return (
    <Pressable role="button" aria-label="Close menu" onPress={() => closeMenu()} style={StyleSheet.absoluteFill}>
      <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: colors.black1, opacity }]} />
    </Pressable>
  );
}
