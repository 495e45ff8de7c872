import { useState, type ReactNode } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import { colors } from '../../theme/colors';
import { timing, useAnimatedValue } from '../animate';
import { Layer } from '../overlay/Layer';
import { useBackButton } from '../useBackButton';
import { ARROW, placePopover, type Rect } from './placePopover';

interface Props {
  /** What it points at, in the window. */
  target: Rect;
  onOpen: () => void;
  /** When it has faded out. */
  onClosed: () => void;
  /** Its content gets the way to close it. */
  children: (close: () => void) => ReactNode;
}

/** Points at one spot of the screen and keeps touches from all the rest. */
export function Popover({ target, onOpen, onClosed, children }: Props) {
  const window = useWindowDimensions();
  const [size, setSize] = useState<{ width: number; height: number } | null>(null);
  const shown = useAnimatedValue(0);
  const place = size && placePopover(window, target, size);
  const close = () => timing(shown, 0, 200).start(({ finished }) => finished && onClosed());
  useBackButton(close);
  return (
    <Layer aria-label="Hint" style={StyleSheet.absoluteFill}>
      <Animated.View
        onLayout={({ nativeEvent: { layout } }) => {
          setSize({ width: layout.width, height: layout.height });
          if (size) return;
          timing(shown, 1, 200).start();
          onOpen();
        }}
        style={[styles.bubble, place && { left: place.left, top: place.top }, { opacity: shown }]}
      >
        {place && place.side !== 'over' && (
          <View
            style={[styles.arrow, { left: place.arrowLeft - ARROW }, place.side === 'below' ? styles.up : styles.down]}
          />
        )}
        {children(close)}
      </Animated.View>
    </Layer>
  );
}

const styles = StyleSheet.create({
  bubble: {
    position: 'absolute',
    borderRadius: 12,
    backgroundColor: colors.dark,
    boxShadow: '0 6px 16px rgba(10, 19, 23, 0.24)',
    elevation: 6,
  },
  /** A square on its corner, half of it hidden by the bubble. */
  arrow: {
    position: 'absolute',
    width: 2 * ARROW,
    height: 2 * ARROW,
    borderRadius: 3,
    backgroundColor: colors.dark,
    transform: [{ rotate: '45deg' }, { scale: 0.7 }],
  },
  up: { top: -ARROW },
  down: { bottom: -ARROW },
});
