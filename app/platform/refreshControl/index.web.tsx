import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, View, type RefreshControlProps } from 'react-native';

/** How far a list is pulled before it refreshes. */
const ENOUGH = 80;

/** A browser has no such control: here a list is pulled by finger or mouse from where it begins. */
export function RefreshControl({
  refreshing,
  onRefresh,
  enabled = true,
  tintColor,
  style,
  children,
}: RefreshControlProps) {
  const box = useRef<View>(null);
  const [pulled, setPulled] = useState(0);
  const refresh = useEffectEvent(() => {
    if (enabled && !refreshing) onRefresh?.();
  });

  useEffect(() => {
    // React Native's types don't know what a view is here.
    const element = box.current as unknown as HTMLElement;
    let start: number | null = null;
    let distance = 0;
    const begin = (y: number) => {
      const isAtTop = (element.firstElementChild?.scrollTop ?? 0) <= 0;
      start = isAtTop ? y : null;
    };
    const move = (y: number) => {
      if (start === null) return;
      distance = Math.min(Math.max(y - start, 0), ENOUGH);
      if (distance > 0) getSelection()?.removeAllRanges();
      setPulled(distance);
    };
    const end = () => {
      if (distance === ENOUGH) refresh();
      start = null;
      distance = 0;
      setPulled(0);
    };
    const listening = new AbortController();
    const options = { signal: listening.signal, passive: true };
    const touch = (then: (y: number) => void) => (event: TouchEvent) => then(event.touches[0]?.clientY ?? 0);
    element.addEventListener('touchstart', touch(begin), options);
    element.addEventListener('touchmove', touch(move), options);
    element.addEventListener('touchend', end, options);
    element.addEventListener('touchcancel', end, options);
    element.addEventListener('mousedown', (event) => begin(event.clientY), options);
    window.addEventListener('mousemove', (event) => move(event.clientY), options);
    window.addEventListener('mouseup', end, options);
    return () => listening.abort();
  }, []);

  return (
    <View ref={box} style={style}>
      {children}
      {(refreshing || pulled > 0) && (
        <View
          style={{
            position: 'absolute',
            top: (refreshing ? ENOUGH : pulled) / 4,
            alignSelf: 'center',
            opacity: refreshing ? 1 : pulled / ENOUGH,
            pointerEvents: 'none',
          }}
        >
          <ActivityIndicator aria-label="Loading" color={tintColor} />
        </View>
      )}
    </View>
  );
}
