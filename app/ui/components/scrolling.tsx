import type { Ref } from 'react';
import {
  ScrollView as PlainScrollView,
  type DefaultSectionT,
  type FlatListProps,
  type ScrollViewProps,
  type SectionListProps,
} from 'react-native';
import { FlatList as PlainFlatList, SectionList as PlainSectionList } from '@/platform/lists';

/** What all pages and lists of the app have in common. iOS keeps their content clear of the phone's own parts. */
const COMMON = { contentInsetAdjustmentBehavior: 'automatic' } as const;

export type ScrollView = PlainScrollView;
export const ScrollView = (props: ScrollViewProps & { ref?: Ref<PlainScrollView> }) => (
  <PlainScrollView {...COMMON} {...props} />
);

export type FlatList<Item = unknown> = PlainFlatList<Item>;
export const FlatList = <Item,>(props: FlatListProps<Item> & { ref?: Ref<PlainFlatList<Item>> }) => (
  <PlainFlatList {...COMMON} {...props} />
);

export type SectionList<Item = unknown, Section = DefaultSectionT> = PlainSectionList<Item, Section>;
/** Its headers scroll away with their rows. */
export const SectionList = <Item, Section = DefaultSectionT>(
  props: SectionListProps<Item, Section> & { ref?: Ref<PlainSectionList<Item, Section>> },
) => <PlainSectionList {...COMMON} stickySectionHeadersEnabled={false} {...props} />;
