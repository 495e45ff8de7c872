import { Pressable as BrowserPressable, View, type PressableProps } from 'react-native';

/**
 * Browsers know no `hitSlop`: there an empty view takes the touches around a small control, cut off as on phones.
 * What only sounds disabled still answers, to say why.
 */
export function Pressable({ hitSlop, children, 'aria-disabled': soundsDisabled, ...rest }: PressableProps) {
  const props = { ...rest, ...(soundsDisabled && { accessibilityDisabled: true }) };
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
