import { StatusBar, StyleSheet } from 'react-native';
import { Pressable } from '@/platform/pressable';
import type { AddMenuItemProps } from '@/ui/components/menu/AddMenuItem';
import { colors } from '@/ui/theme/colors';
import { RisingItems } from './RisingItems';
import { useReveal } from './useReveal';

interface Props {
  items: readonly AddMenuItemProps[];
  isOpen: boolean;
  onClose: () => void;
}

/** A menu of a few items, each of which rises from the button. */
export function SmallMenu({ items, isOpen, onClose }: Props) {
  const { reveal, isVisible } = useReveal(isOpen);
  if (!isVisible) return null;
  return (
    <Pressable accessible={false} focusable={false} onPress={onClose} style={StyleSheet.absoluteFill}>
      <StatusBar backgroundColor={colors.black1} />
      <RisingItems items={items.map((item, i) => ({ ...item, start: items.length - i }))} reveal={reveal} />
    </Pressable>
  );
}
