import { useEffect } from 'react';
import { Animated, StyleSheet, type ImageSourcePropType, type ImageStyle, type StyleProp } from 'react-native';
import { timing, useAnimatedValue } from './animate';

interface Props {
  isOpen: boolean;
  /** Another arrow that points down. */
  source?: ImageSourcePropType;
  /** Of the arrow, when not its own. */
  tintColor?: string | undefined;
  style?: StyleProp<ImageStyle>;
}

const ARROW: ImageSourcePropType = require('./headerDropdown/images/icArrowDown.png');

/** Points down to what is closed, and turns up when that opens. */
export function CollapseArrow({ isOpen, source = ARROW, tintColor, style }: Props) {
  const turn = useAnimatedValue(isOpen ? 1 : 0);
  useEffect(() => timing(turn, isOpen ? 1 : 0, 200).start(), [turn, isOpen]);
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '180deg'] });
  return (
    <Animated.Image source={source} tintColor={tintColor} style={[styles.arrow, style, { transform: [{ rotate }] }]} />
  );
}

const styles = StyleSheet.create({ arrow: { width: 16, height: 16 } });
