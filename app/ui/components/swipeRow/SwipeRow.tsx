import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react';
import { Animated, StyleSheet, View, type GestureResponderEvent, type StyleProp, type ViewStyle } from 'react-native';
import { colors } from '../../theme/colors';
import { timing, useAnimatedValue } from '../animate';
import type { RowMoves } from '../draggableSectionList/DragRow';
import { Label } from '../Label';
import { Touchable } from '../Touchable';
import { useFingerWay } from '../useFingerWay';

export interface SwipeAction {
  label: string;
  color: string;
  disabled?: boolean;
  onPress: () => void;
}

interface Props {
  /** Behind the row's right end. Without any, it cannot be swiped. */
  actions: readonly SwipeAction[];
  isOpen: boolean;
  /** Only the caller changes `isOpen`. */
  onOpen: (isOpen: boolean) => void;
  onPress: () => void;
  /** What else assistive tools can do with the row. */
  moves?: RowMoves | undefined;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

const BUTTON = 88;
/** So far a finger moves before a touch counts as a swipe, in points. */
const SLOP = 10;
const KEYS: Partial<Record<string, boolean>> = { ArrowLeft: true, ArrowRight: false };

/** A row that shows what else can be done with it when it is swiped to the left. Arrow keys do the same. */
export function SwipeRow({ actions, isOpen, onOpen, onPress, moves, children, style }: Props) {
  const width = actions.length * BUTTON;
  const offset = useAnimatedValue(0);
  const [isMoving, setMoving] = useState(false);
  const { begin, wayOf } = useFingerWay();
  const isSwipe = useRef(false);
  const wasOpen = useRef(false);

  const settle = (open: boolean) =>
    timing(offset, open ? -width : 0, 200).start(({ finished }) => finished && setMoving(false));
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
    const open = Math.abs(x) < BUTTON / 2 ? isOpen : x < 0;
    if (open === isOpen) settle(open);
    else onOpen(open);
  };
  const press = () => {
    const wasSwipe = isSwipe.current;
    isSwipe.current = false;
    // A browser sends a click after a swipe, too.
    if (wasSwipe) return;
    if (isOpen) onOpen(false);
    else onPress();
  };
  // A view's types don't know keys, though browsers send them.
  const onKeys = {
    onKeyDown: ({ nativeEvent: { key } }: { nativeEvent: { key: string } }) => {
      const open = KEYS[key];
      if (open !== undefined && width > 0) onOpen(open);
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
                onOpen(false);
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
          style={[styles.front, style]}
        >
          {children}
        </Touchable>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { overflow: 'hidden' },
  buttons: { ...StyleSheet.absoluteFill, flexDirection: 'row', justifyContent: 'flex-end' },
  button: { width: BUTTON, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 14, lineHeight: 18, color: colors.white },
  front: { backgroundColor: colors.white },
});
