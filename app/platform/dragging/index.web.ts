const buttonAt = (event: Event | undefined) => (event?.target as Element | undefined)?.closest?.('[role=button]');

/**
 * A browser would scroll the page with the finger that drags something, open its own menu, and take the release for a
 * click, even one of the row on which a mouse is let go. Returns what ends this.
 */
export function keepForDrag(frame: unknown, isDragging: () => boolean): () => void {
  const element = frame as HTMLElement;
  let press: Event | undefined;
  const notePress = (event: Event) => (press = event);
  const keep = (event: Event) => {
    // Keys and assistive tools click without a press.
    const isElsewhere =
      event.type === 'click' && (event as MouseEvent).detail > 0 && buttonAt(press) !== buttonAt(event);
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
