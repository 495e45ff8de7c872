import { useEffect, useRef, useState, type ReactNode } from 'react';
import { Animated, View, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';
import { useAnimatedValue } from '../animate';
import { distanceTo, dropIndex } from './model';
import { ScrollView } from '../scrolling';

/** To be spread on whatever starts the drag of its row when it is touched. Keys and assistive tools move it as well. */
export type DragHandle = Pick<
  ViewProps,
  | 'accessible'
  | 'tabIndex'
  | 'accessibilityActions'
  | 'onAccessibilityAction'
  | 'onStartShouldSetResponder'
  | 'onResponderTerminationRequest'
  | 'onResponderGrant'
  | 'onResponderMove'
  | 'onResponderRelease'
  | 'onResponderTerminate'
>;

interface Props<Item> {
  items: readonly Item[];
  header?: ReactNode;
  renderItem: (item: Item, index: number, handle: DragHandle) => ReactNode;
  /** As soon as a row is let go elsewhere. */
  onDrop: (from: number, to: number) => void;
  /** When the row has come to rest: time to change the order of `items`. */
  onRest: (from: number, to: number) => void;
  style?: StyleProp<ViewStyle>;
}

interface Drag {
  from: number;
  to: number;
  /** Height of the dragged row. */
  height: number;
  isReleased: boolean;
}

/** So near to an edge, a dragged row scrolls the list by this much a frame. */
const EDGE = 56;
const SCROLL_STEP = 6;

const ACTIONS = [
  { name: 'up', label: 'Move up' },
  { name: 'down', label: 'Move down' },
];
const STEPS: Partial<Record<string, number>> = { up: -1, down: 1, ArrowUp: -1, ArrowDown: 1 };

/** These follow the finger and the order of the rows within one drawing, which the native driver cannot. */
const slide = (value: Animated.Value, toValue: number) =>
  Animated.timing(value, { toValue, duration: 150, useNativeDriver: false });

/** A scrolling list whose rows can be dragged to another place. The others make room. */
export function DragList<Item extends { key: string }>({
  items,
  header,
  renderItem,
  onDrop,
  onRest,
  style,
}: Props<Item>) {
  const [drag, setDrag] = useState<Drag | null>(null);
  const offset = useAnimatedValue(0);
  const list = useRef<ScrollView>(null);
  const frame = useRef<View>(null);
  const heights = useRef(new Map<string, number>());
  /** Where the finger went down and is now, and the room in which it moves. All on the page. */
  const finger = useRef({ start: 0, now: 0, top: 0, bottom: Infinity });
  const scroll = useRef({ start: 0, now: 0, end: 0, height: 0 });

  const heightsNow = () => items.map(({ key }) => heights.current.get(key) ?? 0);
  const follow = (from: number) => {
    const distance = finger.current.now - finger.current.start + scroll.current.now - scroll.current.start;
    const heights = heightsNow();
    const highest = distanceTo(heights, from, 0);
    const lowest = distanceTo(heights, from, heights.length - 1);
    offset.setValue(Math.min(Math.max(distance, highest), lowest));
    const to = dropIndex(heights, from, distance);
    setDrag((old) => (old && !old.isReleased && old.to !== to ? { ...old, to } : old));
  };

  const isScrolling = drag !== null && !drag.isReleased;
  const dragged = drag?.from ?? 0;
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

  const release = () => {
    if (!drag || drag.isReleased) return;
    const { from, to } = drag;
    setDrag({ ...drag, isReleased: true });
    if (from !== to) onDrop(from, to);
    const rest = distanceTo(heightsNow(), from, to);
    slide(offset, rest).start(() => {
      if (from !== to) onRest(from, to);
      setDrag(null);
    });
  };
  const step = (index: number, name: string) => {
    const to = index + (STEPS[name] ?? 0);
    if (drag || to === index || !items[to]) return;
    onDrop(index, to);
    onRest(index, to);
  };
  const grab = (index: number, pageY: number) => {
    finger.current = { ...finger.current, start: pageY, now: pageY };
    scroll.current.start = scroll.current.now;
    frame.current?.measureInWindow((_x, y, _width, height) => {
      finger.current = { ...finger.current, top: y, bottom: y + height };
    });
    offset.setValue(0);
    setDrag({ from: index, to: index, height: heightsNow()[index] ?? 0, isReleased: false });
  };
  const move = (index: number, pageY: number) => {
    finger.current.now = pageY;
    follow(index);
  };
  return (
    <View ref={frame} style={style}>
      <ScrollView
        ref={list}
        scrollEnabled={drag === null}
        scrollEventThrottle={16}
        onLayout={({ nativeEvent }) => {
          scroll.current.height = nativeEvent.layout.height;
        }}
        onContentSizeChange={(_width, height) => {
          scroll.current.end = height;
        }}
        onScroll={({ nativeEvent }) => {
          scroll.current.now = nativeEvent.contentOffset.y;
          if (isScrolling) follow(dragged);
        }}
      >
        {header}
        {items.map((item, index) => (
          <Row
            key={item.key}
            drag={drag}
            index={index}
            offset={offset}
            onHeight={(height) => void heights.current.set(item.key, height)}
            onGrab={grab}
            onMove={move}
            onRelease={release}
            onStep={step}
            render={(handle) => renderItem(item, index, handle)}
          />
        ))}
      </ScrollView>
    </View>
  );
}

interface RowProps {
  drag: Drag | null;
  index: number;
  offset: Animated.Value;
  onHeight: (height: number) => void;
  onGrab: (index: number, pageY: number) => void;
  onMove: (index: number, pageY: number) => void;
  onRelease: () => void;
  onStep: (index: number, name: string) => void;
  render: (handle: DragHandle) => ReactNode;
}

/** How far a row makes room for the dragged one. */
function roomFor({ from, to, height }: Drag, index: number): number {
  if (from < index && index <= to) return -height;
  return to <= index && index < from ? height : 0;
}

function Row({ drag, index, offset, onHeight, onGrab, onMove, onRelease, onStep, render }: RowProps) {
  const room = useAnimatedValue(0);
  const isDragged = drag?.from === index;
  const target = drag && !isDragged ? roomFor(drag, index) : 0;
  const isDragging = drag !== null;
  useEffect(() => {
    if (isDragging) slide(room, target).start();
    else room.setValue(0);
  }, [isDragging, room, target]);
  // A view's types don't know keys, though browsers send them.
  const onKeys = { onKeyDown: ({ nativeEvent }: { nativeEvent: { key: string } }) => onStep(index, nativeEvent.key) };
  const handle: DragHandle = {
    ...onKeys,
    accessible: true,
    tabIndex: 0,
    accessibilityActions: ACTIONS,
    onAccessibilityAction: ({ nativeEvent }) => onStep(index, nativeEvent.actionName),
    onStartShouldSetResponder: () => !isDragging,
    onResponderTerminationRequest: () => false,
    onResponderGrant: ({ nativeEvent }) => {
      onGrab(index, nativeEvent.pageY);
      // Keeps the phone's own scrolling from taking the touch over.
      return true;
    },
    onResponderMove: ({ nativeEvent }) => onMove(index, nativeEvent.pageY),
    onResponderRelease: onRelease,
    onResponderTerminate: onRelease,
  };
  return (
    <Animated.View
      onLayout={({ nativeEvent }) => onHeight(nativeEvent.layout.height)}
      style={[
        // The order changes in the same drawing that drops these.
        drag && { transform: [{ translateY: isDragged ? offset : room }] },
        isDragged && LIFTED,
      ]}
    >
      {render(handle)}
    </Animated.View>
  );
}

const LIFTED: ViewStyle = { zIndex: 1, boxShadow: '0 6px 16px rgba(10, 19, 23, 0.24)', elevation: 6 };
