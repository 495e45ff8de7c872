import { useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import type { CoverableProps } from './types';

const toElement = (view: View | null) => view as unknown as HTMLElement;

/** A view that neither keys nor assistive tools find while it is covered. Then it gets the focus back. */
export function CoverableView({ isCovered, ref, style, ...view }: CoverableProps) {
  const box = useRef<View>(null);
  useImperativeHandle(ref, () => box.current as View);
  useLayoutEffect(() => {
    if (!isCovered) return;
    const element = toElement(box.current);
    const { activeElement } = document;
    const focused = element.contains(activeElement) ? (activeElement as HTMLElement) : null;
    element.inert = true;
    return () => {
      element.inert = false;
      if (document.activeElement === document.body) focused?.focus({ preventScroll: true });
    };
  }, [isCovered]);
  return <View {...view} ref={box} style={[{ outlineWidth: 0 }, style]} />;
}

/** Unless something in it has the focus already. */
export function takeFocus(view: View): void {
  const element = toElement(view);
  if (!element.contains(document.activeElement)) element.focus({ preventScroll: true });
}
