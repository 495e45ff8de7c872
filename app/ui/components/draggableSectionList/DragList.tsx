import {
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
  type ReactElement,
  type ReactNode,
  type Ref,
} from 'react';
import { StyleSheet, useWindowDimensions, View, type StyleProp, type ViewStyle } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { keepForDrag } from '@/platform/dragging';
import { useAnimatedValue } from '../animate';
import { measureOnPage } from '../measure';
import { ScrollView } from '../scrolling';
import { DragRow, slide, type RowActions } from './DragRow';
import { distanceTo, dropIndex, rowAt, topsOf } from './model';

export interface DragListHandle {
  scrollToIndex: (index: number, animated?: boolean) => void;
}

interface Props<Item> {
  ref?: Ref<DragListHandle>;
  items: readonly Item[];
  header?: ReactNode;
  footer?: ReactNode;
  /** Keep the same function between drawings, and rows that did not change are not drawn again. */
  renderItem: (item: Item, index: number) => ReactElement;
  /** Holding a row anywhere lifts it. Otherwise only its `DragHandle` does, at once. */
  holdToDrag?: boolean;
  canDrag?: (item: Item, index: number) => boolean;
  /** Where a key or an assistive tool takes a row: `by` is -1 or 1. The next place when absent. */
  stepTo?: (index: number, by: number) => number;
  /** A row is lifted, or down again. In between the rows must stay as they are. */
  onLift?: (isLifted: boolean) => void;
  /** As soon as a row is let go elsewhere. False puts it back. */
  onDrop: (from: number, to: number) => boolean | void;
  /** When the row has come to rest: time to change the order of `items`. */
  onRest: (from: number, to: number) => void;
  /** What rows measure, or about so: they are measured when they are drawn. */
  rowHeight?: number | ((item: Item) => number);
  /** The row at the top of the first drawing. */
  initialIndex?: number;
  /** The first or the last row has come near. At the very end there is no way on, and the list tells nothing more. */
  onStartReached?: (isAtEnd: boolean) => void;
  onEndReached?: (isAtEnd: boolean) => void;
  style?: StyleProp<ViewStyle>;
}

interface Drag {
  key: string;
  from: number;
  to: number;
  /** Height of the dragged row. */
  height: number;
  isReleased: boolean;
}

/** So near to an edge, a dragged row scrolls the list by this much a frame. */
const EDGE = 56;
const SCROLL_STEP = 6;
/** Longer no list scrolls of itself, in milliseconds. */
const SCROLL_TIME = 1000;
const ROW = 48;

/**
 * A scrolling list whose rows can be dragged to another place, while the others make room. Only rows near the window
 * are drawn, and the dragged one.
 *
 * A list that is rearranged by holding, as a calendar or a workout:
 *
 *     <DragList
 *       items={rows}                              // each with a `key` of its own
 *       renderItem={renderRow}                    // one function for all drawings
 *       holdToDrag
 *       canDrag={(row) => row.type !== 'header'}
 *       onDrop={(from, to) => mayMove(rows, from, to)}   // false: the row goes back
 *       onRest={(from, to) => dispatch(move(from, to))}  // the order of `rows` changes now
 *     />
 *
 * With handles, `renderItem` draws a `DragHandle` and `holdToDrag` is left out. Rows that come in above leave what is
 * on screen in its place, so a list can grow at both ends. Keys move a row with Alt and an arrow; `useRowMoves` gives
 * assistive tools the same, spread on what they find in the row.
 */
export function DragList<Item extends { key: string }>({
  ref,
  items,
  header,
  footer,
  renderItem,
  holdToDrag = false,
  canDrag,
  stepTo,
  onLift,
  onDrop,
  onRest,
  rowHeight = ROW,
  initialIndex = 0,
  onStartReached,
  onEndReached,
  style,
}: Props<Item>) {
  const screen = useWindowDimensions().height;
  const [drag, setDrag] = useState<Drag | null>(null);
  const [measured, setMeasured] = useState<ReadonlyMap<string, number>>(new Map());
  const offset = useAnimatedValue(0);
  const list = useRef<ScrollView>(null);
  const frame = useRef<View>(null);
  const isBusy = useRef(false);
  /** Where the finger went down and is now, and the room in which it moves. All on the page. */
  const finger = useRef({ start: 0, now: 0, top: 0, bottom: Infinity });
  const scroll = useRef({ start: 0, now: 0, end: 0, height: 0, header: 0 });
  /** The row that is to stay where it is when others change, and how far it is scrolled beyond the top. */
  const anchor = useRef({ key: items[initialIndex]?.key, beyond: 0 });
  /** The row to which the list scrolls of itself, and until when at most. */
  const aim = useRef<{ key: string | undefined; end: number }>(null);

  const heights = useMemo(
    () => items.map((item) => measured.get(item.key) ?? (typeof rowHeight === 'number' ? rowHeight : rowHeight(item))),
    [items, measured, rowHeight],
  );
  const tops = useMemo(() => topsOf(heights), [heights]);
  const total = tops.at(-1) ?? 0;

  /** In steps of half a screen, so that scrolling seldom draws. */
  const [place, setPlace] = useState(() => tops[initialIndex] ?? 0);
  const first = rowAt(tops, place - screen);
  const last = Math.min(rowAt(tops, place + 2 * screen), items.length - 1);

  const noteAnchor = () => {
    const beyond = scroll.current.now - scroll.current.header;
    const index = rowAt(tops, beyond);
    anchor.current = { key: beyond < 0 ? undefined : items[index]?.key, beyond: beyond - (tops[index] ?? 0) };
    // Once there, it takes nobody back who scrolls on. A browser does not tell of that by itself.
    const near = rowAt(tops, beyond + 1);
    if (items[near]?.key === aim.current?.key && beyond - (tops[near] ?? 0) <= 1) aim.current = null;
  };
  const scrollTo = (y: number, animated = false) => {
    list.current?.scrollTo({ y, animated });
    if (!animated) scroll.current.now = y;
  };
  const topOf = (index: number) => scroll.current.header + (tops[index] ?? 0);
  const holdPlace = () => {
    const { key, beyond } = anchor.current;
    const index = key === undefined ? -1 : items.findIndex((item) => item.key === key);
    const y = topOf(index) + beyond;
    if (index >= 0 && Math.abs(y - scroll.current.now) > 1) {
      scrollTo(y);
      // Which has stopped a list on its way.
      const aimed = items.findIndex((item) => item.key === aim.current?.key);
      if (aimed >= 0 && aim.current && Date.now() < aim.current.end) scrollTo(topOf(aimed), true);
    } else noteAnchor();
  };
  const onTops = useEffectEvent(holdPlace);
  useLayoutEffect(() => onTops(), [tops]);
  useImperativeHandle(ref, () => ({
    scrollToIndex(index, animated = true) {
      aim.current = animated ? { key: items[index]?.key, end: Date.now() + SCROLL_TIME } : null;
      noteAnchor();
      scrollTo(topOf(index), animated);
    },
  }));

  const follow = (from: number) => {
    const distance = finger.current.now - finger.current.start + scroll.current.now - scroll.current.start;
    const highest = distanceTo(heights, from, 0);
    const lowest = distanceTo(heights, from, heights.length - 1);
    offset.setValue(Math.min(Math.max(distance, highest), lowest));
    const to = dropIndex(heights, from, distance);
    setDrag((old) => (old && !old.isReleased && old.to !== to ? { ...old, to } : old));
  };
  const isScrolling = drag !== null && !drag.isReleased;
  useEffect(() => {
    if (!isScrolling) return;
    const timer = setInterval(() => {
      const { now, top, bottom } = finger.current;
      const step = now < top + EDGE ? -SCROLL_STEP : now > bottom - EDGE ? SCROLL_STEP : 0;
      const { now: y, end, height } = scroll.current;
      const next = Math.min(Math.max(y + step, 0), Math.max(end - height, 0));
      if (next !== y) list.current?.scrollTo({ y: next, animated: false });
    }, 16);
    return () => clearInterval(timer);
  }, [isScrolling]);
  useEffect(() => keepForDrag(frame.current, () => isBusy.current), []);

  /** Rows that change places must not take the page with them. */
  const rest = (from: number, to: number) => {
    anchor.current.key = undefined;
    onRest(from, to);
  };
  const actions = useRef<RowActions>(null);
  const placeOf = (key: string) => items.findIndex((item) => item.key === key);
  useImperativeHandle(actions, () => ({
    grab(key, pageY) {
      const index = placeOf(key);
      if (isBusy.current || index < 0) return;
      isBusy.current = true;
      onLift?.(true);
      finger.current = { ...finger.current, start: pageY, now: pageY };
      scroll.current.start = scroll.current.now;
      measureOnPage(frame.current, ({ y, height }) => {
        finger.current = { ...finger.current, top: y, bottom: y + height };
      });
      offset.setValue(0);
      setDrag({ key, from: index, to: index, height: heights[index] ?? 0, isReleased: false });
    },
    move(key, pageY) {
      if (drag?.key !== key || drag.isReleased) return;
      finger.current.now = pageY;
      follow(drag.from);
    },
    release(key) {
      if (drag?.key !== key || drag.isReleased) return;
      const { from } = drag;
      const isMoved = drag.to !== from && onDrop(from, drag.to) !== false;
      const to = isMoved ? drag.to : from;
      setDrag({ ...drag, to, isReleased: true });
      slide(offset, distanceTo(heights, from, to)).start(() => {
        isBusy.current = false;
        if (isMoved) rest(from, to);
        setDrag(null);
        onLift?.(false);
      });
    },
    step(key, by) {
      // Any other key, such as Alt by itself.
      if (by === 0) return;
      const index = placeOf(key);
      const to = stepTo?.(index, by) ?? index + by;
      const item = items[index];
      if (isBusy.current || !item || !items[to] || canDrag?.(item, index) === false) return;
      if (onDrop(index, to) !== false) rest(index, to);
    },
    measure: (key, height) => setMeasured((old) => (old.get(key) === height ? old : new Map(old).set(key, height))),
  }));

  const drawn = items.slice(first, last + 1).map((_, index) => first + index);
  if (drag && items[drag.from] && !drawn.includes(drag.from)) drawn.push(drag.from);
  return (
    <GestureHandlerRootView style={style}>
      <View ref={frame} style={styles.frame}>
        <ScrollView
          ref={list}
          scrollEnabled={drag === null}
          scrollEventThrottle={16}
          onScrollBeginDrag={() => {
            aim.current = null;
          }}
          onLayout={({ nativeEvent }) => {
            scroll.current.height = nativeEvent.layout.height;
          }}
          onContentSizeChange={(_width, height) => {
            scroll.current.end = height;
            holdPlace();
          }}
          onScroll={({ nativeEvent }) => {
            const y = nativeEvent.contentOffset.y;
            const isUp = y < scroll.current.now;
            scroll.current.now = y;
            noteAnchor();
            if (isScrolling) follow(drag.from);
            const shown = y - scroll.current.header;
            if (Math.abs(shown - place) > screen / 2) setPlace(shown);
            if (isUp && y < screen) onStartReached?.(y <= 0);
            if (!isUp && shown + 2 * screen > total)
              onEndReached?.(y + scroll.current.height >= scroll.current.end - 1);
          }}
        >
          <View
            onLayout={({ nativeEvent }) => {
              scroll.current.header = nativeEvent.layout.height;
            }}
          >
            {header}
          </View>
          <View style={{ height: total }}>
            {drawn.map((index) => {
              const item = items[index];
              return (
                item && (
                  <DragRow
                    key={item.key}
                    item={item}
                    index={index}
                    top={tops[index] ?? 0}
                    offset={offset}
                    isDragging={drag !== null}
                    isDragged={drag?.from === index}
                    room={drag ? roomFor(drag, index) : 0}
                    isHeld={holdToDrag && canDrag?.(item, index) !== false}
                    actions={actions}
                    render={renderItem}
                  />
                )
              );
            })}
          </View>
          {footer}
        </ScrollView>
      </View>
    </GestureHandlerRootView>
  );
}

/** How far a row makes room for the dragged one. */
function roomFor({ from, to, height }: Drag, index: number): number {
  if (from < index && index <= to) return -height;
  return to <= index && index < from ? height : 0;
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
