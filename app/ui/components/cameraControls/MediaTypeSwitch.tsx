import { useEffect } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Pressable } from '@/platform/pressable';
import { timing, useAnimatedValue } from '../animate';
import { Label } from '../Label';
import { CONTROLS_THICKNESS } from './CameraControls';

export type MediaType = 'photo' | 'video';

interface Props {
  mediaType: MediaType;
  onSwitch: (mediaType: MediaType) => void;
  isLandscape: boolean;
}

const ITEMS = ['photo', 'video'] as const;
/** Points. */
const ITEM_WIDTH = 60;
const ITEM_HEIGHT = 28;
const ABOVE_EDGE = 96;

/** What the camera takes. The chosen word slides to the middle. */
export function MediaTypeSwitch({ mediaType, onSwitch, isLandscape }: Props) {
  const { bottom } = useSafeAreaInsets();
  const index = ITEMS.indexOf(mediaType);
  const position = useAnimatedValue(index);
  useEffect(() => timing(position, index, 200).start(), [position, index]);
  const translateX = position.interpolate({ inputRange: [0, 1], outputRange: [ITEM_WIDTH / 2, -ITEM_WIDTH / 2] });
  return (
    <View role="radiogroup" style={isLandscape ? styles.right : [styles.bottom, { bottom: bottom + ABOVE_EDGE }]}>
      <Animated.View
        style={[styles.items, { transform: [{ rotate: isLandscape ? '270deg' : '0deg' }, { translateX }] }]}
      >
        {ITEMS.map((item) => (
          <Pressable
            key={item}
            role="radio"
            aria-checked={item === mediaType}
            onPress={() => onSwitch(item)}
            hitSlop={MARGIN}
            style={styles.item}
          >
            <Label fontWeight="medium" style={[styles.text, item === mediaType && styles.chosen]}>
              {item.toUpperCase()}
            </Label>
          </Pressable>
        ))}
      </Animated.View>
    </View>
  );
}

/** None below: there stands the shutter. */
const MARGIN = { top: 16 };

const styles = StyleSheet.create({
  bottom: { position: 'absolute', left: 0, right: 0, alignItems: 'center', pointerEvents: 'box-none' },
  right: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    right: CONTROLS_THICKNESS,
    width: 44,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  items: { flexDirection: 'row' },
  item: { width: ITEM_WIDTH, height: ITEM_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 14, color: 'white' },
  chosen: { color: 'rgb(255, 203, 77)' },
});
