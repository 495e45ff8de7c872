import { Pressable as BrowserPressable, View, type GestureResponderEvent, type PressableProps } from 'react-native';
import { pressByKeys } from './keys';

pressByKeys();

/** What a finger holds opens as a menu does: with the key or button for it, and with Enter if that has no other use. */
const holdByKeys = (onHold: (event: GestureResponderEvent) => void, hasPress: boolean) => ({
  onContextMenu: (event: GestureResponderEvent) => {
    if ((event.nativeEvent as unknown as PointerEvent).pointerType === 'touch') return;
    event.preventDefault();
    onHold(event);
  },
  onKeyDown: (event: GestureResponderEvent) => {
    const isOwn = event.target === event.currentTarget;
    if (!hasPress && isOwn && (event.nativeEvent as unknown as KeyboardEvent).key === 'Enter') onHold(event);
  },
});

/**
 * Browsers know no `hitSlop`: there an empty view takes the touches around a small control, cut off as on phones.
 * What only sounds disabled still answers, to say why.
 */
export function Pressable({ hitSlop, children, 'aria-disabled': soundsDisabled, ...rest }: PressableProps) {
  const { focusable, onLongPress, onPress } = rest;
  const props = {
    ...rest,
    ...(soundsDisabled && { accessibilityDisabled: true }),
    ...(focusable === false && { tabIndex: -1 as const }),
    ...(onLongPress && holdByKeys(onLongPress, Boolean(onPress))),
  };
  if (hitSlop == null) return <BrowserPressable {...props}>{children}</BrowserPressable>;
  const margin =
    typeof hitSlop === 'number' ? { top: hitSlop, bottom: hitSlop, left: hitSlop, right: hitSlop } : hitSlop;
  const { top = 0, bottom = 0, left = 0, right = 0 } = margin;
  return (
    <BrowserPressable {...props}>
      {(state) => (
        <>
          <View style={{ position: 'absolute', top: -top, bottom: -bottom, left: -left, right: -right }} />
          {typeof children === 'function' ? children(state) : children}
        </>
      )}
    </BrowserPressable>
  );
}
