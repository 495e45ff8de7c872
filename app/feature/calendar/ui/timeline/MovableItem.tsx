import { memo, type Ref } from 'react';
import { View } from 'react-native';
import { useRowMoves } from '@/ui/components/draggableSectionList/DragRow';
import type { ItemRow } from '../../rows';
import { TimelineItem } from './TimelineItem';

interface Props {
  row: ItemRow;
  onSwipeLeft: () => void;
  onPress: (row: ItemRow) => void;
  onDelete: (row: ItemRow) => void;
  onComplete: (row: ItemRow) => void;
  mark: Ref<View> | undefined;
}

/** A row among many: one that changes is drawn again alone. */
export const MovableItem = memo(function MovableItem({ mark, onSwipeLeft, ...rest }: Props) {
  return (
    <View ref={mark} collapsable={false}>
      <TimelineItem {...rest} onMenu={onSwipeLeft} moves={useRowMoves()} />
    </View>
  );
});
