export interface Rect {
  x: number;
  y: number;
  width: number;
  height: number;
}
interface Size {
  width: number;
  height: number;
}

/** Between the popover and the edges of the window. */
const MARGIN = 8;
export const ARROW = 10;
/** Keeps the arrow clear of the round corners. */
const CORNER = 24;

const between = (value: number, min: number, max: number) => Math.max(Math.min(value, max), min);

/**
 * Below its target, else above it, else as low as the window allows, and never beyond the window. The arrow points at
 * the middle of the target.
 */
export function placePopover(window: Size, target: Rect, content: Size) {
  const middle = target.x + target.width / 2;
  const left = between(middle - content.width / 2, MARGIN, window.width - content.width - MARGIN);
  const below = target.y + target.height + ARROW;
  const above = target.y - ARROW - content.height;
  const lowest = window.height - content.height - MARGIN;
  const side = below <= lowest ? 'below' : above >= MARGIN ? 'above' : 'over';
  return {
    left,
    top: { below: Math.max(below, MARGIN), above: Math.min(above, lowest), over: lowest }[side],
    side,
    /** Within the popover. */
    arrowLeft: between(middle - left, CORNER, content.width - CORNER),
  };
}
