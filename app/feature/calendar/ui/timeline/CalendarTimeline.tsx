import { useEffect, useRef, useState, type Ref } from 'react';
import { StyleSheet } from 'react-native';
import { DragList, type DragListHandle } from '@/ui/components/draggableSectionList/DragList';
import { RefreshIndicator } from '@/ui/components/motion/RefreshIndicator';
import type { ItemRow } from '../../rows';
import { canMoveDates, getMoveDates, withMovedRow, type CalendarRow } from '../../timelineRows';
import { DayHeader, heightOfHeader } from './DayHeader';
import { MovableItem } from './MovableItem';
import { ITEM_HEIGHT } from './TimelineItem';
import { useTimelineGuides } from './useTimelineGuides';

interface Props {
  ref?: Ref<DragListHandle>;
  data: readonly CalendarRow[];
  /** False before the first days have come. */
  isKnown: boolean;
  /** When it changes, rows that were dragged in vain go back. */
  version: number;
  /** The row to open at. */
  initialIndex: number;
  /** In sight, and not about to change. */
  isSettled: boolean;
  refreshing: boolean;
  refreshingUp: boolean;
  refreshingDown: boolean;
  /** `rows` are those before the drag. */
  onMovedItem: (from: number, to: number, rows: readonly CalendarRow[]) => void;
  onStartReached: () => void;
  onEndReached: () => void;
  onItemClick: (row: CalendarRow) => void;
  onDeleteItem: (row: ItemRow) => void;
  onCompleteItem: (row: ItemRow) => void;
  onSwipeLeft: () => void;
}

const heightOf = (row: CalendarRow) => (row.type === 'header' ? heightOfHeader(row) : ITEM_HEIGHT);

/** So long nothing more is asked for at an end of the list, in milliseconds, though the user scrolls on. */
const PAUSE = 1000;

/** Loads at an end of the list, then pauses. Who came to the very end meanwhile gets more after it. */
function usePaced(load: () => void, isLoading: boolean) {
  const last = useRef(0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const loadNow = () => {
    last.current = Date.now();
    load();
  };
  return (isAtEnd: boolean) => {
    if (isLoading) return;
    clearTimeout(timer.current);
    const rest = last.current + PAUSE - Date.now();
    if (rest <= 0) loadNow();
    else if (isAtEnd) timer.current = setTimeout(loadNow, rest);
  };
}

/** The days of a calendar, one below the other. What stands on them can be dragged to another day. */
export function CalendarTimeline(props: Props) {
  const { ref, data, isKnown, version, initialIndex, isSettled, refreshing, refreshingUp, refreshingDown } = props;
  const { onMovedItem, onItemClick, onDeleteItem, onCompleteItem, onSwipeLeft } = props;
  const [isLifted, setLifted] = useState(false);
  /** A dragged row stays where it was dropped until the calendar brings its own rows. */
  const [shown, setShown] = useState({ data, version, rows: data });
  if (!isLifted && (shown.data !== data || shown.version !== version)) setShown({ data, version, rows: data });
  const { rows } = shown;
  const marks = useTimelineGuides(rows, isSettled);

  const askUp = usePaced(props.onStartReached, refreshingUp);
  const askDown = usePaced(props.onEndReached, refreshingDown);
  const renderRow = (row: CalendarRow) =>
    row.type === 'header' ? (
      <DayHeader row={row} isKnown={isKnown} onPress={onItemClick} mark={marks(row)} />
    ) : (
      <MovableItem
        row={row}
        mark={marks(row)}
        onSwipeLeft={onSwipeLeft}
        onPress={onItemClick}
        onDelete={onDeleteItem}
        onComplete={onCompleteItem}
      />
    );
  return (
    <RefreshIndicator refreshing={refreshing} refreshingUp={refreshingUp} refreshingDown={refreshingDown}>
      <DragList
        ref={ref}
        items={rows}
        renderItem={renderRow}
        rowHeight={heightOf}
        initialIndex={initialIndex}
        holdToDrag
        canDrag={canMoveDates}
        onLift={setLifted}
        stepTo={(index, by) => {
          let to = index + by;
          while (rows[to] && rows[to]?.type !== 'header') to += by;
          return to;
        }}
        onDrop={(from, to) => {
          const { date, newDate } = getMoveDates(from, to, rows);
          return date !== newDate;
        }}
        onRest={(from, to) => {
          setShown({ ...shown, rows: withMovedRow(rows, from, to) });
          onMovedItem(from, to, rows);
        }}
        onStartReached={askUp}
        onEndReached={askDown}
        style={styles.list}
      />
    </RefreshIndicator>
  );
}

const styles = StyleSheet.create({ list: { flex: 1 } });
