import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState, type ReactNode, type Ref } from 'react';
import { Animated, StyleSheet, View, type GestureResponderEvent, type StyleProp, type ViewStyle } from 'react-native';
import { colors } from '../../theme/colors';
import { timing, useAnimatedValue } from '../animate';
import type { RowMoves } from '../draggableSectionList/DragRow';
import { Label } from '../Label';
import { FOCUS_INSIDE, Touchable } from '../Touchable';
import { useFingerWay } from '../useFingerWay';

interface SwipeAction {
  label: string;
  color: string;
  disabled?: boolean;
  onPress: () => void;
}

export interface SwipeRowHandle {
  setOpen: (isOpen: boolean) => void;
}

interface Props {
  ref?: Ref<SwipeRowHandle> | undefined;
  /** Behind the row's right end. Without any, it cannot be swiped. */
  actions: readonly SwipeAction[];
  /** The user has opened it. */
  onOpen?: (() => void) | undefined;
  /** Absent when the content has buttons of its own. Keys and assistive tools reach those alone: they offer the actions. */
  onPress?: () => void;
  /** What else assistive tools can do with the row. */
  moves?: RowMoves | undefined;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

const BUTTON = 88;
/** So far a finger moves before a touch counts as a swipe, in points. */
const SLOP = 10;
const GROUP = { role: 'group', accessible: false, focusable: false } as const;
const KEYS: Partial<Record<string, boolean>> = { ArrowLeft: true, ArrowRight: false };

/** Closes the row that is open. */
let closeOther: (() => void) | null = null;

/** Whether this row is open. One that opens closes the other. */
function useOpen() {
  const [isOpen, show] = useState(false);
  const [close] = useState(() => () => show(false));
  const setOpen = (open: boolean) => {
    if (open && closeOther !== close) closeOther?.();
    if (open || closeOther === close) closeOther = open ? close : null;
    show(open);
  };
  useEffect(
    () => () => {
      if (closeOther === close) closeOther = null;
    },
    [close],
  );
  return [isOpen, setOpen] as const;
}

/** A row that shows what else can be done with it when it is swiped to the left. Arrow keys do the same. */
export function SwipeRow({ ref, actions, onOpen, onPress, moves, children, style }: Props) {
  const width = actions.length * BUTTON;
  const [isOpen, setOpen] = useOpen();
  useImperativeHandle(ref, () => ({ setOpen }));
  const open = (isWanted: boolean) => {
    if (isWanted && !isOpen) onOpen?.();
    setOpen(isWanted);
  };
  const offset = useAnimatedValue(0);
  const [isMoving, setMoving] = useState(false);
  const { begin, wayOf } = useFingerWay();
  const isSwipe = useRef(false);
  const wasOpen = useRef(false);

  const settle = (isWanted: boolean) =>
    timing(offset, isWanted ? -width : 0, 200).start(({ finished }) => finished && setMoving(false));
  const change = useEffectEvent(() => {
    if (isOpen === wasOpen.current) return;
    wasOpen.current = isOpen;
    setMoving(true);
    settle(isOpen);
  });
  useEffect(() => change(), [isOpen]);

  const follow = (event: GestureResponderEvent) => {
    const place = wayOf(event).x - (isOpen ? width : 0);
    offset.setValue(Math.min(Math.max(place, -width), 0));
  };
  const release = (event: GestureResponderEvent) => {
    const { x } = wayOf(event);
    const isWanted = Math.abs(x) < BUTTON / 2 ? isOpen : x < 0;
    if (isWanted === isOpen) settle(isWanted);
    else open(isWanted);
  };
  const press = () => {
    const wasSwipe = isSwipe.current;
    isSwipe.current = false;
    // A browser sends a click after a swipe, too.
    if (wasSwipe) return;
    if (isOpen) setOpen(false);
    else onPress?.();
  };
  // A view's types don't know keys, though browsers send them.
  const onKeys = {
    onKeyDown: ({ nativeEvent: { key } }: { nativeEvent: { key: string } }) => {
      const isWanted = KEYS[key];
      if (isWanted !== undefined && width > 0) open(isWanted);
    },
  };
  return (
    <View
      style={styles.row}
      onStartShouldSetResponderCapture={(event) => {
        isSwipe.current = false;
        return begin(event);
      }}
      onMoveShouldSetResponderCapture={(event) => {
        const { x, y } = wayOf(event);
        return width > 0 && Math.abs(x) > SLOP && Math.abs(x) > Math.abs(y);
      }}
      onResponderTerminationRequest={() => false}
      onResponderGrant={() => {
        isSwipe.current = true;
        setMoving(true);
      }}
      onResponderMove={follow}
      onResponderRelease={release}
      onResponderTerminate={release}
    >
      {(isOpen || isMoving) && (
        <View style={styles.buttons}>
          {actions.map(({ label, color, disabled = false, onPress: act }) => (
            <Touchable
              key={label}
              disabled={disabled}
              onPress={() => {
                setOpen(false);
                act();
              }}
              style={[styles.button, { backgroundColor: disabled ? colors.grayPressedColor : color }]}
            >
              <Label fontWeight="medium" style={styles.text}>
                {label}
              </Label>
            </Touchable>
          ))}
        </View>
      )}
      <Animated.View style={{ transform: [{ translateX: offset }] }}>
        <Touchable
          {...onKeys}
          onPress={press}
          accessibilityActions={[
            ...actions.filter(({ disabled }) => !disabled).map(({ label }) => ({ name: label, label })),
            ...(moves?.accessibilityActions ?? []),
          ]}
          onAccessibilityAction={(event) => {
            const action = actions.find(({ label }) => label === event.nativeEvent.actionName);
            if (action) action.onPress();
            else moves?.onAccessibilityAction?.(event);
          }}
          style={[styles.front, FOCUS_INSIDE, style]}
          {...(!onPress && GROUP)}
        >
          {onPress ? children : <View style={(isOpen || isMoving) && styles.untouched}>{children}</View>}
        </Touchable>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { overflow: 'hidden' },
  untouched: { pointerEvents: 'none' },
  buttons: { ...StyleSheet.absoluteFill, flexDirection: 'row', justifyContent: 'flex-end' },
  button: { width: BUTTON, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 14, lineHeight: 18, color: colors.white },
  // The row cuts off what stands out of it: the ring of the focus goes inside.
  front: { backgroundColor: colors.white },
});
