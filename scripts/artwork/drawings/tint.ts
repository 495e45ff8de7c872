/** Deeper than the palette's own tint: floors, and quiet marks upon it. */
export const DEEP_TINT = '#B9E0EA';
