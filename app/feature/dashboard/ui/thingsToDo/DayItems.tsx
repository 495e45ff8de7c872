import { useEffect, useEffectEvent, useRef } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { completeCalendarItem, removeCalendarItemWithDaily } from '@/feature/calendar/actions';
import { getClickAction } from '@/feature/calendar/itemActions';
import type { ItemRow } from '@/feature/calendar/rows';
import { ITEM_HEIGHT, TimelineItem } from '@/feature/calendar/ui/timeline/TimelineItem';
import { useShowGuide } from '@/feature/guides/guideEvents';
import { GUIDE_TIMELINE_SWIPE_ITEM } from '@/feature/guides/model';
import { useClientID } from '@/navigation/useClientID';
import { measureOnPage } from '@/ui/components/measure';
import type { SwipeRowHandle } from '@/ui/components/swipeRow/SwipeRow';

interface Props {
  rows: readonly ItemRow[];
  /** Whether the rows are in sight and keep their place. */
  isSettled: boolean;
}

/** Until the page has come to rest, in milliseconds. */
const REST = 300;

/** What stands on the day. The first row with a menu tells that rows can be swiped. */
export function DayItems({ rows, isSettled }: Props) {
  const dispatch = useDispatch();
  const userID = useClientID();
  const window = useWindowDimensions();
  const showGuide = useShowGuide();
  const list = useRef<View>(null);
  const firstMenu = useRef<SwipeRowHandle>(null);
  /** Food has no menu. */
  const withMenu = rows.findIndex(({ canDelete }) => canDelete);

  const tellOfSwipes = useEffectEvent(() =>
    measureOnPage(list.current, ({ x, y: top, width }) => {
      const y = top + withMenu * ITEM_HEIGHT;
      if (y < 0 || y + ITEM_HEIGHT > window.height) return;
      showGuide({
        name: GUIDE_TIMELINE_SWIPE_ITEM,
        config: {
          triggerLayout: { x, y, width, height: ITEM_HEIGHT },
          onOpen: () => firstMenu.current?.setOpen(true),
          onClose: () => firstMenu.current?.setOpen(false),
        },
      });
    }),
  );
  const canTell = isSettled && withMenu !== -1;
  useEffect(() => {
    if (!canTell) return;
    const timer = setTimeout(() => tellOfSwipes(), REST);
    return () => clearTimeout(timer);
  }, [canTell]);

  return (
    <View ref={list} collapsable={false}>
      {rows.map((row, index) => (
        <TimelineItem
          key={row.key}
          row={row}
          {...(index === withMenu && { menu: firstMenu })}
          onPress={({ type, id, date }) => dispatch(getClickAction({ type, id, date, userID }, true))}
          onDelete={({ type, id, date }) => dispatch(removeCalendarItemWithDaily({ type, id, date, userID }))}
          onComplete={({ type, id, date }) => dispatch(completeCalendarItem({ type, id, date, userID }))}
        />
      ))}
    </View>
  );
}
