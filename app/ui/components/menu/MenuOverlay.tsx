import { useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { colors } from '../../theme/colors';
import { timing, useAnimatedValue } from '../animate';
import { CloseArea } from '../overlay/CloseArea';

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
    <CloseArea label="Close menu" onPress={closeMenu}>
      <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: colors.black1, opacity }]} />
    </CloseArea>
  );
}
