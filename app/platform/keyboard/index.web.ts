import type { KeyboardListeners } from './types';

/** A desktop browser has no keyboard on its screen; on a phone the visible part of the page shrinks for it. */
export function onKeyboard({ onShow, onHide }: KeyboardListeners): () => void {
  const viewport = window.visualViewport;
  if (!viewport) return () => undefined;
  let isShown = false;
  const onResize = () => {
    const height = Math.round(window.innerHeight - viewport.height);
    if (height > 100 === isShown) return;
    isShown = !isShown;
    if (isShown) onShow?.({ height });
    else onHide?.();
  };
  viewport.addEventListener('resize', onResize);
  return () => viewport.removeEventListener('resize', onResize);
}
