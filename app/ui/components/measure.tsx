import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View, type LayoutChangeEvent, type StyleProp, type TextStyle, type ViewProps } from 'react-native';
import type { Rect } from './guide/placePopover';
import { Label } from './Label';

export interface MeasuredLayout {
  /** Within the parent. */
  x: number;
  y: number;
  width: number;
  height: number;
  /** On the screen. */
  pageX: number;
  pageY: number;
}

/**
 * Tells where a view lies on the page, just as touches do. `measureInWindow` does not on Android: there the page begins
 * behind the status bar, whose height it leaves out.
 */
export const measureOnPage = (view: View | null, tell: (place: Rect) => void): void =>
  view?.measure((_x, _y, width, height, x, y) => tell({ x, y, width, height }));

interface MeasureViewProps extends ViewProps {
  onMeasure?: (layout: MeasuredLayout) => void;
}

/** A layout counts as settled after this quiet, in milliseconds. */
const SETTLE = 200;

/** Tells where it lies on the screen once its layout has settled. */
export function MeasureView({ onLayout, onMeasure, ...rest }: MeasureViewProps) {
  const view = useRef<View>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const settle = (event: LayoutChangeEvent) => {
    event.persist?.();
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      onLayout?.(event);
      view.current?.measure((x, y, width, height, pageX, pageY) => onMeasure?.({ x, y, width, height, pageX, pageY }));
    }, SETTLE);
  };
  return <View {...rest} ref={view} collapsable={false} onLayout={settle} />;
}

interface TextMeasurerProps {
  text: string;
  textStyle?: StyleProp<TextStyle>;
  onMeasure?: (size: { width: number; height: number }) => void;
}

/**
 * Tells the size that a text will take in its parent. It stays where it is, unseen: browsers wrap a text that stands
 * outside of its parent after each word, and make the page longer for it.
 */
export function TextMeasurer({ text, textStyle, onMeasure }: TextMeasurerProps) {
  const tellNothing = useEffectEvent(() => onMeasure?.({ width: 0, height: 0 }));
  useEffect(() => {
    if (text === '') tellNothing();
  }, [text]);
  if (text === '') return null;
  return (
    <View aria-hidden style={styles.unseen}>
      <Label
        style={textStyle}
        onLayout={({ nativeEvent: { layout } }) => onMeasure?.({ width: layout.width, height: layout.height })}
      >
        {text}
      </Label>
    </View>
  );
}

const styles = StyleSheet.create({
  unseen: { position: 'absolute', top: 0, left: 0, opacity: 0, pointerEvents: 'none' },
});
