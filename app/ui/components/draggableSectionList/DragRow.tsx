import { createContext, memo, use, useEffect, useMemo, type ReactElement, type ReactNode, type RefObject } from 'react';
import { Animated, StyleSheet, View, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';
import { Gesture, GestureDetector, type PanGesture } from 'react-native-gesture-handler';
import { useAnimatedValue } from '../animate';

/** What rows tell their list. They name themselves by their key: their place changes with those above. */
export interface RowActions {
  grab: (key: string, pageY: number) => void;
  move: (key: string, pageY: number) => void;
  release: (key: string) => void;
  /** Without a finger, by this many places. */
  step: (key: string, by: number) => void;
  measure: (key: string, height: number) => void;
}

/** These follow the finger and the order of the rows within one drawing, which the native driver cannot. */
export const slide = (value: Animated.Value, toValue: number) =>
  Animated.timing(value, { toValue, duration: 150, useNativeDriver: false });

/** Milliseconds, as for other long presses. */
const HOLD = 400;

const MOVES = [
  { name: 'up', label: 'Move up' },
  { name: 'down', label: 'Move down' },
];
const STEPS: Partial<Record<string, number>> = { up: -1, down: 1, ArrowUp: -1, ArrowDown: 1 };

export type RowMoves = Pick<ViewProps, 'accessibilityActions' | 'onAccessibilityAction'>;
interface RowContext {
  gesture: PanGesture;
  step: (name: string) => void;
}
const Row = createContext<RowContext | null>(null);

// A view's types don't know keys, though browsers send them.
const onKeys = (onKey: (event: { key: string; altKey: boolean }) => void) => ({
  onKeyDown: ({ nativeEvent }: { nativeEvent: { key: string; altKey: boolean } }) => onKey(nativeEvent),
});

/** To be spread on what assistive tools find in a row that is held to be dragged. */
export function useRowMoves(): RowMoves {
  const row = use(Row);
  return {
    accessibilityActions: MOVES,
    onAccessibilityAction: ({ nativeEvent }) => row?.step(nativeEvent.actionName),
  };
}

/** Lifts its row as soon as it is touched. Arrow keys and assistive tools move the row as well. */
export function DragHandle({
  label,
  style,
  children,
}: {
  label: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}) {
  const row = use(Row);
  const moves = useRowMoves();
  const handle = (
    <View
      {...moves}
      {...onKeys(({ key }) => row?.step(key))}
      accessible
      role="button"
      aria-label={label}
      tabIndex={0}
      collapsable={false}
      style={style}
    >
      {children}
    </View>
  );
  return row ? <GestureDetector gesture={row.gesture}>{handle}</GestureDetector> : handle;
}

interface Props<Item> {
  item: Item;
  index: number;
  top: number;
  /** How far the dragged row is from its place. */
  offset: Animated.Value;
  isDragging: boolean;
  isDragged: boolean;
  /** How far this row stands aside. */
  room: number;
  /** Holding it anywhere lifts it. */
  isHeld: boolean;
  actions: RefObject<RowActions | null>;
  render: (item: Item, index: number) => ReactElement;
}

function PlainRow<Item extends { key: string }>(props: Props<Item>) {
  const { item, index, top, offset, isDragging, isDragged, room, isHeld, actions, render } = props;
  const { key } = item;
  const aside = useAnimatedValue(room);
  useEffect(() => {
    if (isDragging) slide(aside, room).start();
    else aside.setValue(0);
  }, [isDragging, aside, room]);

  const row = useMemo((): RowContext => {
    const pan = Gesture.Pan()
      .runOnJS(true)
      .onUpdate(({ absoluteY }) => actions.current?.move(key, absoluteY))
      .onFinalize(() => actions.current?.release(key));
    const grab = ({ absoluteY }: { absoluteY: number }) => actions.current?.grab(key, absoluteY);
    return {
      gesture: isHeld ? pan.activateAfterLongPress(HOLD).onStart(grab) : pan.minDistance(1).onBegin(grab),
      step: (name) => actions.current?.step(key, STEPS[name] ?? 0),
    };
  }, [actions, key, isHeld]);
  const content = useMemo(() => render(item, index), [render, item, index]);
  const view = (
    <Animated.View
      {...(isHeld && onKeys(({ key, altKey }) => altKey && row.step(key)))}
      collapsable={false}
      onLayout={({ nativeEvent }) => actions.current?.measure(key, nativeEvent.layout.height)}
      style={[
        styles.row,
        { top },
        // The order changes in the same drawing that drops these.
        isDragging && { transform: [{ translateY: isDragged ? offset : aside }] },
        isDragged && styles.lifted,
      ]}
    >
      <Row value={row}>{content}</Row>
    </Animated.View>
  );
  return isHeld ? (
    <GestureDetector gesture={row.gesture} touchAction="pan-y">
      {view}
    </GestureDetector>
  ) : (
    view
  );
}

export const DragRow = memo(PlainRow) as typeof PlainRow;

const styles = StyleSheet.create({
  row: { position: 'absolute', left: 0, right: 0 },
  lifted: { zIndex: 1, boxShadow: '0 6px 16px rgba(10, 19, 23, 0.24)', elevation: 6 },
});
