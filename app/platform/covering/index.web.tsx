import { useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import { keepFocus, remember } from './focusHistory';
import type { CoverableProps } from './types';

const toElement = (view: object | null) => view as HTMLElement;

keepFocus();

/** A view that neither keys nor assistive tools find while it is covered. Then it gets the focus back. */
export function CoverableView({ isCovered, ref, style, ...view }: CoverableProps) {
  const box = useRef<View>(null);
  useImperativeHandle(ref, () => box.current as View);
  useLayoutEffect(() => {
    toElement(box.current).inert = isCovered;
  }, [isCovered]);
  return <View {...view} ref={box} style={[{ outlineWidth: 0 }, style]} />;
}

/** Unless something in it has the focus already. What is covered gets it later. */
export function takeFocus(view: object): void {
  const element = toElement(view);
  if (element.contains(document.activeElement)) return;
  remember(element);
  element.focus({ preventScroll: true });
}
