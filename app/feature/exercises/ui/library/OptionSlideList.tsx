import { useEffect } from 'react';
import { Animated, Easing, StyleSheet, useWindowDimensions } from 'react-native';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { BackButton } from '@/navigation/bar/items';
import { timing, useAnimatedValue } from '@/ui/components/animate';
import { ListDivider } from '@/ui/components/list/ListParts';
import { SelectableItem } from '@/ui/components/list/SelectableItem';
import { Layer } from '@/ui/components/overlay/Layer';
import { Portal } from '@/ui/components/overlay/portal';
import { FlatList } from '@/ui/components/scrolling';
import { useBackButton } from '@/ui/components/useBackButton';
import { placeholderImages } from '@/ui/media/placeholderImages';
import { colors } from '@/ui/theme/colors';
import type { TagOption } from '../../vocabulary';

interface Props {
  title: string;
  options: (TagOption & { selected: boolean })[];
  /** Options without an icon of their own leave its place free. */
  withIcon?: boolean | undefined;
  onPress: (value: string) => void;
  /** The owner takes the list away. */
  onBack: () => void;
}

/** Slides over its screen with what can be chosen. Each tap counts at once. */
export function OptionSlideList({ title, options, withIcon = false, onPress, onBack }: Props) {
  const { width } = useWindowDimensions();
  const shown = useAnimatedValue(0);
  useEffect(() => {
    timing(shown, 1, 200, Easing.linear).start();
  }, [shown]);
  const leave = () => timing(shown, 0, 200, Easing.linear).start(({ finished }) => finished && onBack());
  useBackButton(onBack);
  const translateX = shown.interpolate({ inputRange: [0, 1], outputRange: [width, 0] });
  return (
    <Portal>
      <Layer aria-label={title} style={StyleSheet.absoluteFill}>
        <Animated.View style={[styles.page, { transform: [{ translateX }] }]}>
          <Header
            {...buildHeaderProps({
              headerTitle: title,
              headerTitleReplaceable: false,
              headerLeft: <BackButton onPress={leave} />,
            })}
          />
          <FlatList
            data={options}
            keyExtractor={({ value }) => value}
            renderItem={({ item: { value, label, selected, icon = placeholderImages.empty } }) => (
              <SelectableItem
                size="dynamic"
                text={label}
                selected={selected}
                icon={withIcon ? icon : undefined}
                onPress={() => onPress(value)}
              />
            )}
            ItemSeparatorComponent={ListDivider}
            ListFooterComponent={ListDivider}
          />
        </Animated.View>
      </Layer>
    </Portal>
  );
}

const styles = StyleSheet.create({ page: { ...StyleSheet.absoluteFill, backgroundColor: colors.white } });
