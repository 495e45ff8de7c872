import { useLayoutEffect, type RefObject } from 'react';
import type { LayoutChangeEvent, LayoutRectangle } from 'react-native';

type Handler = (event: LayoutChangeEvent) => void;

const handlers = new WeakMap<Element, Handler>();

/** In its parent. Views are positioned, so that the parent is nearly always what the browser measures from. */
function layoutOf(element: HTMLElement): LayoutRectangle {
  const { offsetParent, parentElement: parent, offsetWidth: width, offsetHeight: height } = element;
  let { offsetLeft: x, offsetTop: y } = element;
  if (parent && offsetParent === parent) {
    x += parent.clientLeft - parent.scrollLeft;
    y += parent.clientTop - parent.scrollTop;
  } else if (parent && offsetParent === parent.offsetParent) {
    x -= parent.offsetLeft;
    y -= parent.offsetTop;
  }
  return { x, y, width, height };
}

/** All is read before anything changes: the browser would lay out the page again between the two. */
function tell(elements: HTMLElement[]) {
  const changes = elements
    .filter(({ isConnected }) => isConnected)
    .map((target) => ({ target, layout: layoutOf(target) }));
  for (const nativeEvent of changes)
    handlers.get(nativeEvent.target)?.({ nativeEvent, timeStamp: Date.now() } as unknown as LayoutChangeEvent);
}

const observer = new ResizeObserver((entries) => {
  const elements = entries.map(({ target }) => target as HTMLElement);
  setTimeout(() => tell(elements));
});

/**
 * What `onLayout` does in browsers; `metro.config.js` puts it in the place of the package's own, which also finds each
 * view's place on the whole page. That asks for six figures of every view around it, and took most of the time in which a
 * list drew its rows.
 */
export default function useElementLayout(ref: RefObject<HTMLElement | null>, onLayout: Handler | null | undefined) {
  const isHandled = typeof onLayout === 'function';
  useLayoutEffect(() => {
    if (ref.current && onLayout) handlers.set(ref.current, onLayout);
  }, [ref, onLayout]);
  useLayoutEffect(() => {
    const element = ref.current;
    if (!element || !isHandled) return;
    observer.observe(element);
    return () => observer.unobserve(element);
  }, [ref, isHandled]);
}
