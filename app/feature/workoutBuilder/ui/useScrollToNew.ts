import { useEffect, useRef } from 'react';
import type { DragListHandle } from '@/ui/components/draggableSectionList/DragList';
import type { BuilderItem } from '../model';

/** What is added comes in at the end of a list that may be longer than the screen: the list follows. */
export function useScrollToNew(items: readonly BuilderItem[]) {
  const list = useRef<DragListHandle>(null);
  const before = useRef(items);
  useEffect(() => {
    const { length } = before.current;
    const last = before.current.at(-1)?.listTrackingId;
    before.current = items;
    if (last !== undefined && items.length > length && items[length - 1]?.listTrackingId === last)
      list.current?.scrollToIndex(length);
  }, [items]);
  return list;
}
