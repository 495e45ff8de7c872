import { memo, useState, type Ref } from 'react';
import { View } from 'react-native';
import { useRowMoves } from '@/ui/components/draggableSectionList/DragRow';
import type { ItemRow } from '../../rows';
import { TimelineItem } from './TimelineItem';

interface Props {
  row: ItemRow;
  /** Hears how to close the menu that opens now, or null when one has closed. */
  onMenu: (close: (() => void) | null) => void;
  onSwipeLeft: () => void;
  onPress: (row: ItemRow) => void;
  onDelete: (row: ItemRow) => void;
  onComplete: (row: ItemRow) => void;
  mark: Ref<View> | undefined;
}

/** A row among many: one that changes, or shows its menu, is drawn again alone. */
export const MovableItem = memo(function MovableItem({ mark, onMenu, onSwipeLeft, ...rest }: Props) {
  const [isOpen, setOpen] = useState(false);
  const change = (open: boolean) => {
    onMenu(open ? () => setOpen(false) : null);
    setOpen(open);
    if (open) onSwipeLeft();
  };
  return (
    <View ref={mark} collapsable={false}>
      <TimelineItem {...rest} isMenuOpen={isOpen} onMenu={change} moves={useRowMoves()} />
    </View>
  );
});
