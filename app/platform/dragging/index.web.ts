/**
 * A browser would scroll the page with the finger that drags something, open its own menu, and take the release for a
 * click. Returns what ends this.
 */
export function keepForDrag(frame: unknown, isDragging: () => boolean): () => void {
  const element = frame as HTMLElement;
  const keep = (event: Event) => {
    if (!isDragging()) return;
    event.preventDefault();
    event.stopPropagation();
  };
  // Whether a touch may be kept is settled when it begins: the listeners have to be there before.
  const options = { capture: true, passive: false };
  const kept = ['touchmove', 'contextmenu', 'click'];
  kept.forEach((name) => element.addEventListener(name, keep, options));
  return () => kept.forEach((name) => element.removeEventListener(name, keep, options));
}
