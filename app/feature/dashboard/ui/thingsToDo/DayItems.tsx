import { useEffect, useEffectEvent, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { MeasureView, type MeasuredLayout } from '../../../../ui/components/measure';
import { completeCalendarItem, removeCalendarItemWithDaily } from '../../../calendar/actions';
import { getClickAction } from '../../../calendar/itemActions';
import type { ItemRow } from '../../../calendar/rows';
import { TimelineItem } from '../../../calendar/ui/timeline/TimelineItem';
import { showGuide } from '../../../guides/guideEvents';
import { GUIDE_TIMELINE_SWIPE_ITEM } from '../../../guides/model';

interface Props {
  rows: readonly ItemRow[];
  /** Whether the dashboard's tab shows. */
  isFocused: boolean;
}

const keyOf = ({ type, id }: ItemRow) => `${type} ${id}`;

/** What stands on the day. The first row tells that rows can be swiped. */
export function DayItems({ rows, isFocused }: Props) {
  const dispatch = useDispatch();
  const { height } = useWindowDimensions();
  /** Of the row whose menu is open. */
  const [open, setOpen] = useState<string | null>(null);
  /** Where the first row lies. */
  const [place, setPlace] = useState<MeasuredLayout>();

  const tellOfSwipes = useEffectEvent(() => {
    const [first] = rows;
    if (!isFocused || !first || !place) return;
    const { pageX: x, pageY: y } = place;
    if (y + place.height > height) return;
    showGuide({
      name: GUIDE_TIMELINE_SWIPE_ITEM,
      config: {
        triggerLayout: { ...place, x, y },
        onOpen: () => setOpen(keyOf(first)),
        onClose: () => setOpen(null),
      },
    });
  });
  useEffect(() => tellOfSwipes(), [isFocused, place]);

  return (
    <View>
      {rows.map((row, index) => {
        const item = (
          <TimelineItem
            key={keyOf(row)}
            row={row}
            isMenuOpen={open === keyOf(row)}
            onMenu={(isOpen) => setOpen(isOpen ? keyOf(row) : null)}
            onPress={({ type, id, date }) => dispatch(getClickAction(type, id, date, true))}
            onDelete={({ type, id, date }) => dispatch(removeCalendarItemWithDaily(id, type, date))}
            onComplete={({ type, id, date }) => dispatch(completeCalendarItem(id, type, date))}
          />
        );
        if (index > 0) return item;
        return (
          <MeasureView key={keyOf(row)} onMeasure={setPlace}>
            {item}
          </MeasureView>
        );
      })}
    </View>
  );
}
