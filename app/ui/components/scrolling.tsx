import { createRef, useContext, useState, type Ref } from 'react';
import {
  ScrollView as PlainScrollView,
  StyleSheet,
  type DefaultSectionT,
  type FlatListProps,
  type LayoutChangeEvent,
  type ScrollViewProps,
  type SectionListProps,
  type View,
} from 'react-native';
import { SafeAreaFrameContext, SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { FlatList as PlainFlatList, SectionList as PlainSectionList } from '@/platform/lists';
import { os } from '@/platform/os';

/** What all pages and lists of the app have in common. iOS keeps their content clear of the phone's own parts. */
const COMMON = { contentInsetAdjustmentBehavior: 'automatic' } as const;

/** All pages lie in this view, also while they slide in. */
export const ground = createRef<View>();

/** Browsers name the view in another place. */
const viewOf = ({ currentTarget, nativeEvent }: LayoutChangeEvent) =>
  (currentTarget ?? (nativeEvent as { target?: unknown }).target) as unknown as View;

/** Android leaves that to the app: what reaches down to the phone's own bar ends with as much room. */
function useRoom({ horizontal, onLayout, contentContainerStyle }: ScrollViewProps) {
  const page = useContext(SafeAreaFrameContext);
  const bar = useContext(SafeAreaInsetsContext)?.bottom ?? 0;
  const [end, setEnd] = useState(0);
  const [room, setRoom] = useState(0);
  if (os !== 'android' || horizontal || !page) return null;
  const below = Math.round(page.height - end);
  // A list as high as its rows can end farther down, once it has grown by this very room: that stays.
  if (below >= 0 && bar - below > room) setRoom(bar - below);
  const {
    padding = 0,
    paddingVertical = padding,
    paddingBottom = paddingVertical,
  } = StyleSheet.flatten(contentContainerStyle) ?? {};
  return {
    onLayout: (event: LayoutChangeEvent) => {
      onLayout?.(event);
      // Unlike a place on the page, this is the one in which a list comes to rest after its page has slid in.
      if (ground.current) viewOf(event).measureLayout(ground.current, (_x, y, _width, height) => setEnd(y + height));
    },
    contentContainerStyle: [contentContainerStyle, room > 0 && { paddingBottom: Number(paddingBottom) + room }],
  };
}

export type ScrollView = PlainScrollView;
export const ScrollView = (props: ScrollViewProps & { ref?: Ref<PlainScrollView> }) => (
  <PlainScrollView {...COMMON} {...props} {...useRoom(props)} />
);

export type FlatList<Item = unknown> = PlainFlatList<Item>;
export const FlatList = <Item,>(props: FlatListProps<Item> & { ref?: Ref<PlainFlatList<Item>> }) => (
  <PlainFlatList {...COMMON} {...props} {...useRoom(props)} />
);

export type SectionList<Item = unknown, Section = DefaultSectionT> = PlainSectionList<Item, Section>;
/** Its headers scroll away with their rows. */
export const SectionList = <Item, Section = DefaultSectionT>(
  props: SectionListProps<Item, Section> & { ref?: Ref<PlainSectionList<Item, Section>> },
) => <PlainSectionList {...COMMON} stickySectionHeadersEnabled={false} {...props} {...useRoom(props)} />;
