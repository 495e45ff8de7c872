import { Animated, StyleSheet } from 'react-native';
import { colors } from '../../theme/colors';
import { useClosedKeyboard } from '../keyboard/keyboard';
import { CloseArea } from '../overlay/CloseArea';

interface Props {
  /** From 0 to 1. */
  shown: Animated.Value;
  color?: string;
  /** When fully shown. */
  opacity?: number;
  onPress: () => void;
}

/** Dims the app under a sheet; a touch on it leaves the sheet. */
export function Backdrop({ shown, color = colors.blackWithOpacity, opacity = 1, onPress }: Props) {
  useClosedKeyboard();
  return (
    <Animated.View
      style={[
        StyleSheet.absoluteFill,
        { backgroundColor: color, opacity: shown.interpolate({ inputRange: [0, 1], outputRange: [0, opacity] }) },
      ]}
    >
      <CloseArea onPress={onPress} />
    </Animated.View>
  );
}
