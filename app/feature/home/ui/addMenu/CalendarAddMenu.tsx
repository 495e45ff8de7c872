import { useEffect, useRef } from 'react';
import { Animated, StatusBar, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Pressable } from '@/platform/pressable';
import { timing, useAnimatedValue } from '@/ui/components/animate';
import { RefreshIndicator } from '@/ui/components/motion/RefreshIndicator';
import { addMenu as texts } from '@/ui/texts/dashboard';
import { colors } from '@/ui/theme/colors';
import type { MenuRow } from '@/feature/trainingPlans/menuRows';
import { AddSubMenuList } from './AddSubMenuList';
import { AddToDateHeader } from './AddToDateHeader';
import { ROOM_OF_BUTTON } from './measures';
import { buttonWithMenuImages as images } from './menuImages';
import { appear, RisingItems, type RisingItem } from './RisingItems';
import { useReveal } from './useReveal';
import { useSwipeRight } from './useSwipeRight';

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

/** What can be planned for a client's days. The items rise from the button; a list of more slides in beside them. */
export function CalendarAddMenu({ isOpen, subMenu, title, isRaised = false, onBack, onClose, ...on }: Props) {
  const { width } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const { reveal, isVisible } = useReveal(isOpen);
  const slide = useAnimatedValue(0);
  /** Rows that are still on their way answer to no touch. */
  const isInPlace = useRef(false);
  const isSubMenuOpen = subMenu !== null;

  useEffect(() => {
    isInPlace.current = false;
    timing(slide, isSubMenuOpen ? 1 : 0, 350).start(({ finished }) => {
      if (finished) isInPlace.current = isSubMenuOpen;
    });
  }, [isSubMenuOpen, slide]);
  // The menu goes before its list has slid out, which ends the slide half-way.
  useEffect(() => {
    if (!isVisible) slide.setValue(0);
  }, [isVisible, slide]);
  const swipe = useSwipeRight(onBack);
  if (!isVisible) return null;

  const items: RisingItem[] = [
    { title: texts.workout, icon: images.workout, circleColor: colors.lightBlue, onPress: on.onWorkout, start: 1 },
    { title: texts.activity, icon: images.cardio, circleColor: colors.green3, onPress: on.onActivity, start: 2 },
    ...(on.onFms
      ? [{ title: texts.fms, icon: images.fms, circleColor: colors.orange1, onPress: on.onFms, start: 5 }]
      : []),
    { title: texts.photos, icon: images.photos, circleColor: colors.orange1, onPress: on.onPhotos, start: 4 },
    { title: texts.bodyStats, icon: images.bodyStats, circleColor: colors.orange1, onPress: on.onBodyStats, start: 3 },
  ];
  const fall = reveal.interpolate({ inputRange: [0, 1], outputRange: [-408, 0] });
  const itemOpacity = Animated.subtract(reveal, slide).interpolate(appear);
  return (
    // Around the menu, which takes the touches beside its rows: what lies within it would not hear of their way.
    <View {...(isSubMenuOpen && swipe)} style={StyleSheet.absoluteFill}>
      <Pressable
        accessible={false}
        focusable={false}
        onPress={onClose}
        style={[styles.menu, { paddingTop: Math.max(top, 20), paddingBottom: isRaised ? 66 : 0 }]}
      >
        <StatusBar backgroundColor={colors.black1} />
        <Animated.View style={{ opacity: reveal.interpolate(appear), transform: [{ translateY: fall }] }}>
          <AddToDateHeader title={title} onPress={on.onDates} />
        </Animated.View>
        <Animated.View
          aria-hidden={isSubMenuOpen}
          style={[styles.items, { transform: [{ translateX: Animated.multiply(slide, -width) }] }]}
        >
          <RisingItems items={items} reveal={reveal} opacity={itemOpacity} />
        </Animated.View>
        {subMenu && (
          <Animated.View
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
    </View>
  );
}

const styles = StyleSheet.create({
  menu: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  items: { flex: 1, pointerEvents: 'box-none' },
  subMenu: { position: 'absolute', left: 0, right: 0 },
});
