import { useEffect, useRef, useState } from 'react';
import {
  Animated,
  Pressable,
  StatusBar,
  StyleSheet,
  useWindowDimensions,
  type ImageSourcePropType,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { timing, useAnimatedValue } from '../../../../ui/components/animate';
import { AddMenuItem } from '../../../../ui/components/menu/AddMenuItem';
import { RefreshIndicator } from '../../../../ui/components/motion/RefreshIndicator';
import { appStrings } from '../../../../ui/texts/appStrings';
import { colors } from '../../../../ui/theme/colors';
import type { MenuRow } from '../../../trainingPlans/menuRows';
import { AddSubMenuList } from './AddSubMenuList';
import { AddToDateHeader } from './AddToDateHeader';
import { ITEM_HEIGHT, ROOM_OF_BUTTON } from './measures';
import { buttonWithMenuImages as images } from './menuImages';
import { useSwipeRight } from './useSwipeRight';

const { addMenu: texts } = appStrings;

export interface SubMenu {
  rows: readonly MenuRow[];
  onPress: (id: number) => void;
  onEnd?: () => void;
  /** More rows are loading. */
  inProgress?: boolean;
}

interface Props {
  isOpen: boolean;
  /** Takes the place of the items. */
  subMenu: SubMenu | null;
  /** The days that the menu adds to. */
  title: string;
  /** Leaves room for the trainer's floating head. */
  isRaised?: boolean;
  onWorkout: () => void;
  onActivity: () => void;
  /** Absent where it cannot be added. */
  onFms?: (() => void) | undefined;
  onPhotos: () => void;
  onBodyStats: () => void;
  onDates: () => void;
  onBack: () => void;
  onClose: () => void;
}

interface Item {
  title: string;
  icon: ImageSourcePropType;
  circleColor: string;
  onPress: () => void;
  /** How far below its place it starts, in places. */
  start: number;
}

const appear: Animated.InterpolationConfigType = {
  inputRange: [0, 0.4, 1],
  outputRange: [0, 0.1, 1],
  extrapolate: 'clamp',
};

/** What can be planned for a client's days. The items rise from the button; a list of more slides in beside them. */
export function CalendarAddMenu({ isOpen, subMenu, title, isRaised = false, onBack, onClose, ...on }: Props) {
  const { width } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const [isVisible, setVisible] = useState(isOpen);
  if (isOpen && !isVisible) setVisible(true);
  const reveal = useAnimatedValue(0);
  const slide = useAnimatedValue(0);
  /** Rows that are still on their way answer to no touch. */
  const isInPlace = useRef(false);
  const isSubMenuOpen = subMenu !== null;

  useEffect(() => {
    timing(reveal, isOpen ? 1 : 0, 250).start(({ finished }) => {
      if (finished && !isOpen) setVisible(false);
    });
  }, [isOpen, reveal]);
  useEffect(() => {
    isInPlace.current = false;
    timing(slide, isSubMenuOpen ? 1 : 0, 350).start(({ finished }) => {
      if (finished) isInPlace.current = isSubMenuOpen;
    });
  }, [isSubMenuOpen, slide]);
  const swipe = useSwipeRight(onBack);
  if (!isVisible) return null;

  const items: Item[] = [
    { title: texts.workout, icon: images.workout, circleColor: colors.lightBlue, onPress: on.onWorkout, start: 1 },
    { title: texts.activity, icon: images.cardio, circleColor: colors.green3, onPress: on.onActivity, start: 2 },
    ...(on.onFms
      ? [{ title: texts.fms, icon: images.fms, circleColor: colors.orange1, onPress: on.onFms, start: 5 }]
      : []),
    { title: texts.photos, icon: images.photos, circleColor: colors.orange1, onPress: on.onPhotos, start: 4 },
    { title: texts.bodyStats, icon: images.bodyStats, circleColor: colors.orange1, onPress: on.onBodyStats, start: 3 },
  ];
  const rise = (from: number) => reveal.interpolate({ inputRange: [0, 1], outputRange: [from, 0] });
  const itemOpacity = Animated.subtract(reveal, slide).interpolate(appear);
  return (
    <Pressable
      accessible={false}
      focusable={false}
      onPress={onClose}
      style={[styles.menu, { paddingTop: Math.max(top, 20), paddingBottom: isRaised ? 66 : 0 }]}
    >
      <StatusBar backgroundColor={colors.black1} />
      <Animated.View style={{ opacity: reveal.interpolate(appear), transform: [{ translateY: rise(-408) }] }}>
        <AddToDateHeader title={title} onPress={on.onDates} />
      </Animated.View>
      <Animated.View
        aria-hidden={isSubMenuOpen}
        style={[styles.items, { transform: [{ translateX: Animated.multiply(slide, -width) }] }]}
      >
        {items.map(({ start, ...item }) => (
          <Animated.View
            key={item.title}
            style={[styles.item, { opacity: itemOpacity, transform: [{ translateY: rise(start * ITEM_HEIGHT) }] }]}
          >
            <AddMenuItem {...item} />
          </Animated.View>
        ))}
      </Animated.View>
      {subMenu && (
        <Animated.View
          {...swipe}
          style={[
            styles.subMenu,
            { top: Math.max(top, 20) + 56, bottom: ROOM_OF_BUTTON + (isRaised ? 66 : 0) },
            { transform: [{ translateX: slide.interpolate({ inputRange: [0, 1], outputRange: [width, 0] }) }] },
          ]}
        >
          <RefreshIndicator refreshingDown={subMenu.inProgress ?? false}>
            <AddSubMenuList
              data={subMenu.rows}
              onPress={(id) => {
                if (isInPlace.current) subMenu.onPress(id);
              }}
              onEnd={subMenu.onEnd}
            />
          </RefreshIndicator>
        </Animated.View>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  menu: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  items: { flex: 1, justifyContent: 'flex-end', paddingBottom: ROOM_OF_BUTTON, pointerEvents: 'box-none' },
  item: { height: ITEM_HEIGHT, paddingRight: 16, alignSelf: 'flex-end' },
  subMenu: { position: 'absolute', left: 0, right: 0 },
});
