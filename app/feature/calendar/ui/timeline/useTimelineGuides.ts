import { useEffect, useEffectEvent, useRef, type RefObject } from 'react';
import { useWindowDimensions, type View } from 'react-native';
import { useShowGuide } from '@/feature/guides/guideEvents';
import { GUIDE_TIMELINE_FIRST_ENTER, GUIDE_TIMELINE_ITEM } from '@/feature/guides/model';
import { measureOnPage } from '@/ui/components/measure';
import { canMoveDates, type CalendarRow } from '../../timelineRows';

/** Until the page has come to rest, in milliseconds. */
const REST = 300;

/**
 * Tells once that dates can be pressed, and that rows can be dragged. Gives the mark of the two rows at which the guides
 * point.
 */
export function useTimelineGuides(rows: readonly CalendarRow[], isSettled: boolean) {
  const window = useWindowDimensions();
  const showGuide = useShowGuide();
  const day = useRef<View>(null);
  const item = useRef<View>(null);
  const today = rows.findIndex((row) => row.type === 'header' && row.isToday);
  const keyOfToday = rows[today]?.key;
  const keyOfItem = rows.find((row, index) => index > today && canMoveDates(row))?.key;

  const point = (
    target: RefObject<View | null>,
    name: typeof GUIDE_TIMELINE_FIRST_ENTER | typeof GUIDE_TIMELINE_ITEM,
  ) =>
    measureOnPage(target.current, (triggerLayout) => {
      const { y, height } = triggerLayout;
      if (y >= 0 && y + height <= window.height) showGuide({ name, config: { triggerLayout } });
    });
  const tell = useEffectEvent(() => {
    point(day, GUIDE_TIMELINE_FIRST_ENTER);
    point(item, GUIDE_TIMELINE_ITEM);
  });
  useEffect(() => {
    if (!isSettled) return;
    const timer = setTimeout(() => tell(), REST);
    return () => clearTimeout(timer);
  }, [isSettled]);
  return ({ key }: CalendarRow) => {
    if (key === keyOfToday) return day;
    return key === keyOfItem ? item : undefined;
  };
}
