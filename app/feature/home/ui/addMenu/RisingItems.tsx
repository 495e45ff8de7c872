import { Animated, StyleSheet, View } from 'react-native';
import { AddMenuItem, type AddMenuItemProps } from '@/ui/components/menu/AddMenuItem';
import { ITEM_HEIGHT, ROOM_OF_BUTTON } from './measures';

export interface RisingItem extends AddMenuItemProps {
  /** How far below its place it starts, in places. */
  start: number;
}

/** Nearly unseen on the first part of the way. */
export const appear: Animated.InterpolationConfigType = {
  inputRange: [0, 0.4, 1],
  outputRange: [0, 0.1, 1],
  extrapolate: 'clamp',
};

interface Props {
  items: readonly RisingItem[];
  /** From 0, closed, to 1. */
  reveal: Animated.Value;
  opacity?: Animated.AnimatedInterpolation<number>;
}

/** The items of a menu, which come up from its button. */
export const RisingItems = ({ items, reveal, opacity }: Props) => (
  <View style={styles.column}>
    {items.map(({ start, ...item }) => {
      const translateY = reveal.interpolate({ inputRange: [0, 1], outputRange: [start * ITEM_HEIGHT, 0] });
      return (
        <Animated.View
          key={item.title}
          style={[styles.item, { opacity: opacity ?? reveal.interpolate(appear), transform: [{ translateY }] }]}
        >
          <AddMenuItem {...item} />
        </Animated.View>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  column: { flex: 1, justifyContent: 'flex-end', paddingBottom: ROOM_OF_BUTTON, pointerEvents: 'box-none' },
  item: { height: ITEM_HEIGHT, paddingRight: 16, alignSelf: 'flex-end' },
});
