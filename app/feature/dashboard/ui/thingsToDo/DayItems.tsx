import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { completeCalendarItem, removeCalendarItemWithDaily } from '@/feature/calendar/actions';
import { getClickAction } from '@/feature/calendar/itemActions';
import type { ItemRow } from '@/feature/calendar/rows';
import { ITEM_HEIGHT, TimelineItem } from '@/feature/calendar/ui/timeline/TimelineItem';
import { showGuide } from '@/feature/guides/guideEvents';
import { GUIDE_TIMELINE_SWIPE_ITEM } from '@/feature/guides/model';

interface Props {
  rows: readonly ItemRow[];
  /** Whether the rows are in sight and keep their place. */
  isSettled: boolean;
}

/** Until the page has come to rest, in milliseconds. */
const REST = 300;

/** What stands on the day. The first row tells that rows can be swiped. */
export function DayItems({ rows, isSettled }: Props) {
  const dispatch = useDispatch();
  const window = useWindowDimensions();
  const list = useRef<View>(null);
  /** Of the row whose menu is open. */
  const [open, setOpen] = useState<string | null>(null);

  const tellOfSwipes = useEffectEvent(() =>
    list.current?.measureInWindow((x, y, width) => {
      const [first] = rows;
      if (!first || y < 0 || y + ITEM_HEIGHT > window.height) return;
      showGuide({
        name: GUIDE_TIMELINE_SWIPE_ITEM,
        config: {
          triggerLayout: { x, y, width, height: ITEM_HEIGHT },
          onOpen: () => setOpen(first.key),
          onClose: () => setOpen(null),
        },
      });
    }),
  );
  useEffect(() => {
    if (!isSettled) return;
    const timer = setTimeout(() => tellOfSwipes(), REST);
    return () => clearTimeout(timer);
  }, [isSettled]);

  return (
    <View ref={list} collapsable={false}>
      {rows.map((row) => (
        <TimelineItem
          key={row.key}
          row={row}
          isMenuOpen={open === row.key}
          onMenu={(isOpen) => setOpen(isOpen ? row.key : null)}
          onPress={({ type, id, date }) => dispatch(getClickAction(type, id, date, true))}
          onDelete={({ type, id, date }) => dispatch(removeCalendarItemWithDaily(id, type, date))}
          onComplete={({ type, id, date }) => dispatch(completeCalendarItem(id, type, date))}
        />
      ))}
    </View>
  );
}
