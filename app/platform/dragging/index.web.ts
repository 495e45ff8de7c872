/** What answers a press there. */
const controlAt = ({ clientX, clientY }: MouseEvent) =>
  document.elementFromPoint(clientX, clientY)?.closest('[tabindex]') ?? null;

/**
 * A browser would scroll the page with the finger that drags something, open its own menu, and take the release for a
 * click, even one of the row where a mouse was pressed or is let go. Returns what ends this.
 */
export function keepForDrag(frame: unknown, isDragging: () => boolean): () => void {
  const element = frame as HTMLElement;
  let pressed: Element | null = null;
  const notePress = (event: MouseEvent) => (pressed = controlAt(event));
  const keep = (event: Event) => {
    // Keys and assistive tools click without a press.
    const isElsewhere =
      event instanceof MouseEvent && event.type === 'click' && event.detail > 0 && controlAt(event) !== pressed;
    if (!isDragging() && !isElsewhere) return;
    event.preventDefault();
    event.stopPropagation();
  };
  // Whether a touch may be kept is settled when it begins: the listeners have to be there before.
  const options = { capture: true, passive: false };
  const kept = ['touchmove', 'contextmenu', 'click'];
  kept.forEach((name) => element.addEventListener(name, keep, options));
  element.addEventListener('mousedown', notePress, true);
  return () => {
    kept.forEach((name) => element.removeEventListener(name, keep, options));
    element.removeEventListener('mousedown', notePress, true);
  };
}
